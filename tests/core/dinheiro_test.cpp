#include "core/dinheiro.h"
#include <gtest/gtest.h>

TEST(dinheiro, digitado)
{
    const std::pair<const char *, qint64> casos[] = {
        {"1.234,56", 123456}, {"1,234,56", 123456}, {"12.5", 1250}, {",5", 50}, {"1.234", 123400}, {"0,00", 0}, {"-3", 0},
        {"1,234", 0},         {"1,2,3", 0},         {"", 0}};
    for (const auto &[texto, centavos] : casos) EXPECT_EQ(dinheiro::digitado(texto).value_or(0), centavos) << texto;
    EXPECT_EQ(dinheiro::digitadoOuZero("0,00"), 0);
    for (const char *nenhum : {"", "1,500", "-3"}) EXPECT_FALSE(dinheiro::digitadoOuZero(nenhum)) << nenhum;
}
