namespace Ferrowind;

public enum CameraMode { TopView, FPS, ThirdPerson }
