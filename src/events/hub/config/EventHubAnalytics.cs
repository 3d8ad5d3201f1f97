/*
 * Turns what happens in the event hub into calls to the shared UI analytics helper. Nearly all
 * events go out under one action name, and clicks on the HUD button have their own. Events about
 * screens and cards pass through Send, which puts the screen name, card type and id in fixed
 * places; the others call the helper directly. The class keeps no state, so calls may come in any
 * order.
 */
using static CardGlobals;

public interface IEventHubAnalytics
{
    void SendHudClickedEvent(string source);

    void SendUiShowEvent(GameStateMachine.State gameState);

    void SendUiClosedEvent(GameStateMachine.State gameState);

    void SendNonGoalCardGoButtonClickedEvent(string source);

    void SendNonGoalCardDismissButtonClickedEvent(string source);

    void SendNonGoalCardCollectButtonClickedEvent(string source);

    void SendUiAnnouncementCardOptInAnaltyic(GameStateMachine.State gameState, string id);

    void SendUiCardGoButtonClickedAnalytic(GameStateMachine.State gameState, string id);

    void SendUiIslandCardButtonClickedAnalytic(GameStateMachine.State gameState);

    void SendUiFindTributeCardButtonClickedAnalytic(GameStateMachine.State gameState);

    void SendUiCardBackSelected(GameStateMachine.State gameState, ExCardType cardBackType, int buttonIndex, string id);

    void SendUiAnnouncementShowAnaltyic(GameStateMachine.State gameState, string id);

    void SendUiCardShowAnalytic(GameStateMachine.State gameState, string id);

    void SendUiIslandCardShowAnalytic(GameStateMachine.State gameState);

    void SendUiFindTributeCardShowAnalytic(GameStateMachine.State gameState);

    void SendQuestTutorialEvent();

    void SendQuestBubbleGoEvent(string goalId);
}

public sealed class EventHubAnalytics : IEventHubAnalytics
{
    /// <summary>
    /// These texts are sent as they stand, so a new wording changes what reports have to look for.
    /// </summary>
    private const string HUD_ACTION = "event_center_hud";
    private const string UI_ACTION = "event_center_ui";
    private const string CARD_SHOW = "card_show";
    private const string CARD_CLICK = "card_click";
    private const string CARD_TYPE_ANNOUNCEMENT = "announcement";
    private const string CARD_TYPE_PROGRESS = "progress";
    private const string CARD_TYPE_ISLAND = "island";
    private const string CARD_TYPE_FIND_TRIBUTE = "find_tribute";
    private const string CARD_BACK_SELECTION = "card_back_selection";

    /// <summary>
    /// The only event under the HUD action, which keeps clicks that open the hub apart from what
    /// happens inside it.
    /// </summary>
    public void SendHudClickedEvent(string source) => UIAnalyticHelper.SendLegacyUIEvent(HUD_ACTION, "clicked", source);

    public void SendUiShowEvent(GameStateMachine.State gameState) => Send("show", gameState);

    public void SendUiClosedEvent(GameStateMachine.State gameState) => Send("close", gameState);

    /// <summary>
    /// The source takes the place that Send uses for the screen name, so the third value means
    /// something else in the non-goal button events.
    /// </summary>
    public void SendNonGoalCardGoButtonClickedEvent(string source) => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "non_goal_button_go", source);

    public void SendNonGoalCardDismissButtonClickedEvent(string source) => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "non_goal_button_dismiss", source);

    public void SendNonGoalCardCollectButtonClickedEvent(string source) => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "non_goal_button_collect", source);

    /// <summary>
    /// Joining from an announcement is reported as a click on a card of type announcement; there is
    /// no separate name for it.
    /// </summary>
    public void SendUiAnnouncementCardOptInAnaltyic(GameStateMachine.State gameState, string id) => Send(CARD_CLICK, gameState, CARD_TYPE_ANNOUNCEMENT, id);

    /// <summary>
    /// Uses the same card type and id as SendUiCardShowAnalytic, so clicks can be set against shows
    /// of the same card.
    /// </summary>
    public void SendUiCardGoButtonClickedAnalytic(GameStateMachine.State gameState, string id) => Send(CARD_CLICK, gameState, CARD_TYPE_PROGRESS, id);

    /// <summary>
    /// Island cards are told apart by type alone, and the id goes out empty.
    /// </summary>
    public void SendUiIslandCardButtonClickedAnalytic(GameStateMachine.State gameState) => Send(CARD_CLICK, gameState, CARD_TYPE_ISLAND);

    public void SendUiFindTributeCardButtonClickedAnalytic(GameStateMachine.State gameState) => Send(CARD_CLICK, gameState, CARD_TYPE_FIND_TRIBUTE);

    /// <summary>
    /// Calls the helper directly because Send has no room for the two numbers. The name of the card
    /// back stands where Send puts the card type, and the id keeps its place. ConvertToLegacyIndex
    /// comes from the static import of CardGlobals; its number is sent before the position of the
    /// pressed button.
    /// </summary>
    public void SendUiCardBackSelected(GameStateMachine.State gameState, ExCardType cardBackType, int buttonIndex, string id) =>
        UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, CARD_BACK_SELECTION, ScreenNameForAnaltyic(gameState), cardBackType.ToString(), id,
            ConvertToLegacyIndex(cardBackType), buttonIndex);

    public void SendUiAnnouncementShowAnaltyic(GameStateMachine.State gameState, string id) => Send(CARD_SHOW, gameState, CARD_TYPE_ANNOUNCEMENT, id);

    public void SendUiCardShowAnalytic(GameStateMachine.State gameState, string id) => Send(CARD_SHOW, gameState, CARD_TYPE_PROGRESS, id);

    public void SendUiIslandCardShowAnalytic(GameStateMachine.State gameState) => Send(CARD_SHOW, gameState, CARD_TYPE_ISLAND);

    public void SendUiFindTributeCardShowAnalytic(GameStateMachine.State gameState) => Send(CARD_SHOW, gameState, CARD_TYPE_FIND_TRIBUTE);

    /// <summary>
    /// Sent without screen or id, unlike the card events.
    /// </summary>
    public void SendQuestTutorialEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "quest_tutorial_show");

    /// <summary>
    /// The goal id takes the third place, where Send would put the screen name.
    /// </summary>
    public void SendQuestBubbleGoEvent(string goalId) => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "quest_go", goalId);

    /// <summary>
    /// Only the two hub screens have a name. In another state the event is still sent, with an
    /// empty screen name.
    /// </summary>
    private static string ScreenNameForAnaltyic(GameStateMachine.State gameState) => gameState switch
    {
        GameStateMachine.State.EventHubMain => "main",
        GameStateMachine.State.EventHubProgressScreen => "progress",
        _ => "",
    };

    /// <summary>
    /// Card type and id default to empty, so events about a whole screen and events about a card
    /// share one layout. For a card shown on the main screen the values are "card_show", "main",
    /// "progress" and the id.
    /// </summary>
    private static void Send(string what, GameStateMachine.State gameState, string cardType = "", string id = "") =>
        UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, what, ScreenNameForAnaltyic(gameState), cardType, id);
}
