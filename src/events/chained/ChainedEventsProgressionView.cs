using static ChainedEventV2Config;

public interface IChainedEventsProgressionView : IMonobehaviorView
{
    void SetProgressionViewBoardFromTotalEventCount(List<ChainedEventConfigData> configData, string mainTitleKey, ITextWrapper textWrapper);

    /// <param name="isCurrEventPrereqOfPreviousEvent">It goes on where the event before it ends, so its name is no secret.</param>
    void UpdateVisualStateForEventObject(EventState currEventState, string title, string futureEventTitle, ChainedEventsProgressionView.EventVisualData visualData,
        bool isCurrEventPrereqOfPreviousEvent);

    void TurnOffInProgressVisualStateOnEventFailure();

    ChainedEventsProgressionView.EventVisualData[] EventsVisualData { get; }
}

/// <summary>The board of a chain, with a place for each event.</summary>
public class ChainedEventsProgressionView : MonobehaviorView, IChainedEventsProgressionView
{
    private const string SUBTITLE_TEXT_KEY = "chained_events_subtitle";

    [OptionalReference]
    public GameObject? fiveEventsBoardObj;

    [OptionalReference]
    public GameObject? sevenEventsBoardObj;
    public EventVisualData[] eventsVisualData = [];

    [OptionalReference]
    public Label? titleText;

    [OptionalReference]
    public Label? titleShadowText;
    public Label? subTitleText;

    public EventVisualData[] EventsVisualData => eventsVisualData;

    public void SetProgressionViewBoardFromTotalEventCount(List<ChainedEventConfigData> configData, string mainTitleKey, ITextWrapper textWrapper)
    {
        fiveEventsBoardObj.OrNull()?.SetActive(configData.Count == MAX_EVENTS_TYPE_ONE);
        sevenEventsBoardObj.OrNull()?.SetActive(configData.Count == MAX_EVENTS_TYPE_TWO);
        for (var i = MAX_EVENTS_TYPE_ONE; i < eventsVisualData.Length; i++)
            eventsVisualData[i].eventVisualObject!.SetActive(configData.Count == MAX_EVENTS_TYPE_TWO);
        subTitleText!.Text = textWrapper.TranslateIfContains(SUBTITLE_TEXT_KEY, [$"{configData.Count}"]);
        titleText.OrNull()?.Text = textWrapper.TranslateIfContains(mainTitleKey, []);
        titleShadowText.OrNull()?.Text = textWrapper.TranslateIfContains(mainTitleKey, []);
    }

    public void UpdateVisualStateForEventObject(EventState currEventState, string title, string futureEventTitle, EventVisualData visualData,
        bool isCurrEventPrereqOfPreviousEvent)
    {
        visualData.currentProgressionObj!.SetActive(currEventState == EventState.IN_PROGRESS);
        visualData.completedProgressionObj!.SetActive(currEventState == EventState.COMPLETED);
        visualData.missedProgressionObj!.SetActive(currEventState == EventState.FAILED);
        visualData.eventText!.Text = currEventState == EventState.NOT_STARTED && !isCurrEventPrereqOfPreviousEvent ? futureEventTitle : title;
    }

    public void TurnOffInProgressVisualStateOnEventFailure()
    {
        foreach (var one in eventsVisualData)
        {
            one.currentProgressionObj!.SetActive(false);
            if (!one.completedProgressionObj!.ActiveSelf || !one.missedProgressionObj!.ActiveSelf)
                one.eventText!.Color = one.eventText.Color with { a = 0.5f };
        }
    }

    protected override void RegisterController()
    {
    }

    public sealed class EventVisualData
    {
        public GameObject? eventVisualObject;
        public Label? eventText;
        public GameObject? currentProgressionObj;
        public GameObject? completedProgressionObj;
        public GameObject? missedProgressionObj;
    }
}
