/*
 * Schedules reminders with one LNManager and collects them with later ones after moving the clock.
 * Each manager gets a new OwnPrefsService, so the reminders have to survive in what was stored.
 */
using Tests.Data;

namespace Tests.Sdk;

public sealed class ReminderTests : IDisposable
{
    private readonly DataHost data = new();

    public void Dispose() => data.Dispose();

    [Fact]
    public void What_fell_due_while_nobody_played_is_told_once_and_only_the_newest()
    {
        var now = data.Clock.Now;
        var before = new LNManager(new OwnPrefsService());
        before.SendNotification(1, "chest", "full", now.AddHours(3));
        before.SendNotification(2, "bonus", "ready", now.AddHours(5));
        before.SendNotification(2, "bonus", "ready again", now.AddHours(6));
        before.SendNotification(3, "bar", "open", now.AddHours(4));
        before.SendNotification(5, "offer", "today only", now.AddHours(7), now.AddHours(10));
        before.SendNotification(4, "prize", "tomorrow", now.AddHours(24));
        before.CancelNotification(3);
        Assert.Null(before.TakeDue());

        data.Clock.Now = now.AddHours(12);
        var after = new LNManager(new OwnPrefsService());
        // After 12 hours the offer due at 7 has expired at 10, the bar is cancelled, and the bonus
        // was replaced by the one due at 6. That is newer than the chest due at 3, which is
        // dropped with it.
        Assert.Equal("ready again", after.TakeDue()?.Message);
        Assert.Null(after.TakeDue());

        data.Clock.Now = now.AddHours(24);
        Assert.Equal("tomorrow", new LNManager(new OwnPrefsService()).TakeDue()?.Message);
    }
}
