namespace Ferrowind.Engine.Network;

/// Why a host doesn't let someone in, as it travels.
enum Refusal : byte { Full = 1, Begun = 2, OtherVersion = 3 }
