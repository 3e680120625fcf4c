#pragma once
/// The way from the program's start to the login window.
namespace mStart {
bool Main(); ///< false: the program ends
}
