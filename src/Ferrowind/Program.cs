using Ferrowind.Engine.Hosting;
using Ferrowind.Scenes;

return GameWindow.Run("Ferrowind 2", GameContent.Register, args);
