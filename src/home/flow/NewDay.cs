using System.Collections;

namespace HomeScreenFlow;

/// <summary>Whoever leaves a map open finds there what a new day brings, as if he had just come. So does who comes from a game that began the day before.</summary>
public sealed class NewDay(LoginStreakController _loginStreak)
{
    private const float BetweenLooks = 5;

    /// <summary>What the maps have told of.</summary>
    private (DateTime, DateTime)? known;

    /// <summary>The gift comes with the player's own midnight, events with that of the calendar.</summary>
    private static (DateTime, DateTime) Today =>
        (CurrentTime.Now().ToLocalTime().Date, TimeUtils.ConvertToPacificTime(CurrentTime.Now()).Date);

    /// <param name="back">The map's own answer to the back button. While somebody else would hear a press, the player looks at what lies over the map.</param>
    public IEnumerator Await(VexoApplication.HardwareBackPressedHandler back, Func<bool> isThere, Func<bool> isFree, Action comeAgain)
    {
        known ??= Today;
        var isAsking = false;
        while (isThere())
        {
            yield return BetweenLooks;
            if (Today == known || !isThere() || !isFree() || !IsNextToHear(back))
                continue;
            if (_loginStreak.IsFromToday)
            {
                known = Today;
                comeAgain();
                yield break;
            }
            // The map comes up again when it is known what the server gives today. Without a line that may take a while.
            if (isAsking)
                continue;
            isAsking = true;
            _loginStreak.AskForToday(() => isAsking = false);
        }
    }

    private static bool IsNextToHear(VexoApplication.HardwareBackPressedHandler back) =>
        VexoApplication.Instance is { IsModalOrSpinner: false } application && application.IsNextToHearBack(back);
}
