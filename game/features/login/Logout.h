#pragma once

// The way out of an account, back to the login scene, where everything forgets it. Everyone takes it by `services().logout()`.
void logout();
