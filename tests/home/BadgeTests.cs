/*
 * Tests a badge together with the tracker that counts its notifications. Both factories are
 * registered in the host, the view makes its own controller, and changes made through the tracker
 * are read from the icon and the label. The steps build on each other, as the counts carry on from
 * one to the next.
 */
using Tests.Framework;

namespace Tests.Home;

public sealed class BadgeTests
{
    [Fact]
    public void A_badge_sums_its_keys_and_lets_go_of_them_with_its_view()
    {
        using var host = new GameHost(static services =>
        {
            services.AddFactory<IBadgeNotificationModelFactory>(static _ => new BadgeNotificationModelFactory(
                Neutral.Of<ICurrentTimeService>(), Neutral.Of<IBadgeNotificationSyncNamespace>()));
            services.AddFactory<IBadgeNotificationTracker>(static found => new BadgeNotificationTracker(found.GetRequiredService<IBadgeNotificationModelFactory>()));
        });
        var tracker = Locator.Inst.GetRequiredService<IBadgeNotificationTracker>();
        var (icon, words) = (new GameObject("icon"), new GameObject("words").AddComponent<Label>());
        var view = new GameObject("badge").AddComponent<BadgeNotificationView>();
        (view.BadgeIcon, view.BadgeText) = (icon, words);
        var badge = view.InitAndCreateController();

        // Set before the badge follows the key, so it must pick up a count that is already there.
        tracker.SetNotificationCount("friends", 2);
        badge.TrackNotificationType("friends");
        badge.TrackNotificationType("coins");
        Assert.Equal((true, "!"), (icon.ActiveSelf, words.Text));
        badge.ShowNotificationCountOnBadge();
        tracker.ModifyNotificationCount("coins", 1);
        Assert.Equal("3", words.Text);
        // Coins fall to -2 and cancel the 2 friends, so the icon hides. The negative count is
        // kept: adding 3 and clearing the friends then leaves 1.
        tracker.ModifyNotificationCount("coins", -3);
        Assert.False(icon.ActiveSelf);

        tracker.ModifyNotificationCount("coins", 3);
        tracker.ClearNotification("friends", 5);
        Assert.Equal((true, "1", 5), (icon.ActiveSelf, words.Text, tracker.GetMsFromEpochKeyWasLastCleared("friends")));
        tracker.ClearNotification("unknown", 5);
        Assert.Equal((0, DateTime.MinValue), (tracker.GetMsFromEpochKeyWasLastCleared("unknown"), tracker.GetDateKeyWasLastCleared("unknown")));

        EngineObject.Destroy(view.GameObject);
        // The destroyed view needs a step to go. After that the count of 7 must no longer reach
        // the label, which keeps "1".
        host.Step(1);
        tracker.SetNotificationCount("coins", 7);
        Assert.Equal("1", words.Text);
    }
}
