using System.Collections;

namespace HomeScreenFlow;

/// <summary>Whoever leaves a map open finds there what a new day brings, as if he had just come. So does who comes from a game that began the day before.</summary>
public sealed class NewDay(LoginStreakController _loginStreak)
{
    private const float BetweenLooks = 5;
    private const float Patience = 3;

    /// <summary>What the maps have told of.</summary>
    private (DateTime, DateTime, DateTime)? known;

    /// <summary>The gift comes with the server's midnight for the player, quests with his own, events with that of the calendar.</summary>
    private (DateTime, DateTime, DateTime) Today =>
        (_loginStreak.Today, CurrentTime.Now().ToLocalTime().Date, TimeUtils.ConvertToPacificTime(CurrentTime.Now()).Date);

    /// <summary>It has, since the player saw a map last, or he has just come. What introduces itself then doesn't take the gift's place.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>A map comes up. Who comes from a game that began the day before finds the gift at once, if the server tells of it in time.</summary>
    public IEnumerator Greet()
    {
        HasBegun = known == null;
        known ??= Today;
        if (Today == known)
            yield break;
        var isAnswered = _loginStreak.IsFromToday;
        if (!isAnswered)
            _loginStreak.AskForToday(() => isAnswered = true);
        for (var end = Clock.RealTime + Patience; !isAnswered && Clock.RealTime < end;)
            yield return null;
        if (!_loginStreak.IsFromToday)
            yield break;
        (known, HasBegun) = (Today, true);
    }

    /// <param name="isThere">Whether the map is still the same.</param>
    public IEnumerator Await(Func<bool> isThere, Action comeAgain)
    {
        var isAsking = false;
        while (isThere())
        {
            yield return BetweenLooks;
            if (Today == known || !isThere() || !HomeMap.IsFree)
                continue;
            if (_loginStreak.IsFromToday)
            {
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
}
