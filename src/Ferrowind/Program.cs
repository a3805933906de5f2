using Ferrowind.Engine.Hosting;
using Ferrowind;

return GameWindow.Run("Ferrowind 2", GameContent.Start, args);
