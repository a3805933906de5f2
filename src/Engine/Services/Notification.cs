namespace Ferrowind.Engine.Services;

public readonly record struct Notification(int Id, DateTime At, string Title, string Text);
