namespace Ferrowind.Tools;

/// Where it goes wrong: the place in the picture, not that of the eye.
readonly record struct Look(Blemish Blemish, Vector3 Eye, Vector3 Way, Vector3 Where);
