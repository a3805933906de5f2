namespace Ferrowind.Tests;

public sealed class NotificationTests
{
    [Fact]
    public void A_notification_waits_for_its_time_and_can_be_replaced_or_cancelled()
    {
        using var world = Play.World();
        var notifications = world.Notifications;
        notifications.Schedule(1, TimeSpan.FromHours(1), "old", "");
        notifications.Schedule(2, TimeSpan.FromMinutes(30), "soon", "");
        notifications.Schedule(1, TimeSpan.FromHours(2), "new", "");
        notifications.Schedule(3, TimeSpan.FromHours(3), "cancelled", "");
        notifications.Cancel(3);
        Assert.Equal(["soon", "new"], notifications.Pending.Select(n => n.Title));
        world.Time.UtcNow = world.Time.UtcNow.AddHours(1);
        Assert.Equal(["new"], notifications.Pending.Select(n => n.Title));
    }
}
