using System.Collections;

namespace HomeScreenFlow;

/// <summary>Whoever leaves a map open finds there what a new day brings, as if he had just come.</summary>
public static class NewDay
{
    private const float BetweenLooks = 5;

    /// <summary>The gift comes with the player's own midnight, events with that of the calendar.</summary>
    private static (DateTime, DateTime) Today =>
        (CurrentTime.Now().ToLocalTime().Date, TimeUtils.ConvertToPacificTime(CurrentTime.Now()).Date);

    /// <param name="back">The map's own answer to the back button. While somebody else would hear a press, the player looks at what lies over the map.</param>
    public static IEnumerator Await(VexoApplication.HardwareBackPressedHandler back, Func<bool> isThere, Func<bool> isFree, Action comeAgain)
    {
        var (day, isAsked) = (Today, false);
        while (isThere())
        {
            yield return BetweenLooks;
            if (Today == day || !isThere() || !isFree() || !IsNextToHear(back))
                continue;
            if (isAsked)
            {
                comeAgain();
                yield break;
            }
            // What the server gives today is known by the time the map comes up again.
            Locator.Inst.GetRequiredService<LoginStreakController>().SyncLoginStreakIfNotAlready();
            isAsked = true;
        }
    }

    private static bool IsNextToHear(VexoApplication.HardwareBackPressedHandler back) =>
        VexoApplication.Instance is { IsModalOrSpinner: false } application && application.IsNextToHearBack(back);
}
