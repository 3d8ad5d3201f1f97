/*
 * Turns moments of the power streak into UI events and passes them to the analytics service. Each
 * public method names its moment and supplies a lambda that fills the general value fields; the
 * private Send adds the common action name, builds the event and sends it. The fields change
 * meaning with the moment, though value_varchar4 carries an event id in all but the info button
 * event. An exception is logged and goes no further, so reporting doesn't interrupt the game.
 */
using System.Runtime.CompilerServices;

/// <summary>What happens around a power streak, as the game reports it.</summary>
public interface IPowerStreakAnalytics
{
    void SendPowerStreakActivatedEvent(string eventId);

    void SendPowerStreakLeveledEvent(string eventId, int powerStreakLevelStarted, int powerStreakLevelReached, string benefits, bool stackPowerUps);

    void SendMainViewPowerStreakEvent(string eventId);

    void SendPreGamePowerStreakEvent(string eventId, int currentLevel);

    void SendPowerStreakEventResetEvent(string oldEventId, string newEventId);

    void SendLossAversionEvent(string lossAversionAction, string eventId);

    void SendInfoButtonClickEvent(string source);

    void SendInGamePowerStreakEvent(string eventId, int currentPowerStreakLevel, int currentStreak, string benefits, bool stackPowerUps);

    void SendAddedExtraCardsEvent(string eventId, int currentLevel, int extraCardsAdded, bool shouldAddStock, bool stackPowerUps);
}

public sealed class PowerStreakAnalytics(ILorvaneAnalyticsV2Service analytics) : IPowerStreakAnalytics
{
    private const string ACTION_NAME = "powerstreak";

    public void SendPowerStreakActivatedEvent(string eventId) => Send("powerstreak_activated", one => one.value_varchar4(eventId));

    /// <summary>
    /// A rise from level 1 to level 2 puts 1 in value_int and 2 in value_int2. The in_game event
    /// uses the same pair for level and streak, so readers must look at the moment first.
    /// </summary>
    public void SendPowerStreakLeveledEvent(string eventId, int powerStreakLevelStarted, int powerStreakLevelReached, string benefits, bool stackPowerUps) =>
        Send("level_up", one => one.value_varchar3(benefits).value_varchar4(eventId).value_varchar5($"{stackPowerUps}")
            .value_int(powerStreakLevelStarted).value_int2(powerStreakLevelReached));

    public void SendMainViewPowerStreakEvent(string eventId) => Send("main_ui", one => one.value_varchar4(eventId));

    public void SendPreGamePowerStreakEvent(string eventId, int currentLevel) => Send("pregame_ui", one => one.value_varchar4(eventId).value_int2(currentLevel));

    /// <summary>
    /// The old id keeps the usual field for event ids, and the new one goes into value_varchar5,
    /// which other moments use for stackPowerUps.
    /// </summary>
    public void SendPowerStreakEventResetEvent(string oldEventId, string newEventId) =>
        Send("event_reset", one => one.value_varchar4(oldEventId).value_varchar5(newEventId));

    public void SendLossAversionEvent(string lossAversionAction, string eventId) =>
        Send("loss_aversion", one => one.value_varchar3(lossAversionAction).value_varchar4(eventId));

    public void SendInfoButtonClickEvent(string source) => Send("info_btn_click", one => one.value_varchar3(source));

    public void SendInGamePowerStreakEvent(string eventId, int currentPowerStreakLevel, int currentStreak, string benefits, bool stackPowerUps) =>
        Send("in_game", one => one.value_varchar3(benefits).value_varchar4(eventId).value_varchar5($"{stackPowerUps}")
            .value_int(currentPowerStreakLevel).value_int2(currentStreak));

    /// <summary>
    /// Booleans travel as the text "True" or "False", since interpolation formats them that way.
    /// </summary>
    public void SendAddedExtraCardsEvent(string eventId, int currentLevel, int extraCardsAdded, bool shouldAddStock, bool stackPowerUps) =>
        Send("added_extra_cards", one => one.value_varchar3($"{shouldAddStock}").value_varchar4(eventId).value_varchar5($"{stackPowerUps}")
            .value_int(extraCardsAdded).value_int2(currentLevel));

    /// <summary>
    /// The compiler fills operation with the calling method's name, so that the log says which
    /// event failed. Callers must leave the argument out.
    /// </summary>
    private void Send(string moment, Func<IUIEventBuilder, IUIEventBuilder> fill, [CallerMemberName] string operation = "")
    {
        try
        {
            // fill runs inside the try, so an exception from a caller's lambda is caught as well.
            analytics.SendUIEvent(fill(new UIEventBuilder().action(ACTION_NAME).value_varchar2(moment)).Build());
        }
        catch (Exception exception)
        {
            HOKU.Error($"PowerStreakAnalytics.{operation} exception", HOKU.Topic.POWER_STREAK, exception);
        }
    }
}
