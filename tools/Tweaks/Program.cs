using Ferrowind.Engine.Hosting;
using Ferrowind.Tools;

// The title names the folder of the profile, too: what one reaches with the knobs isn't one's own.
return GameWindow.Run("Ferrowind 2 with knobs", TweakedGame.Start, args);
