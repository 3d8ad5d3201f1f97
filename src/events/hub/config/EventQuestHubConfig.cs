/// <summary>A quest that carries an event's progress.</summary>
public interface IEventQuestHubConfig : IBaseEventHubConfig
{
    string QuestId { get; }

    string ProgressImageUrl { get; }

    string QuestChain { get; }
}

public interface IRankedEventQuestHubConfig : IEventQuestHubConfig
{
    string QualifierImageUrl { get; }

    string ThemeId { get; }
}

public class EventQuestHubConfig : BaseEventHubConfig, IEventQuestHubConfig
{
    public string questId = "";
    public string progressImageUrl = "";
    public string questChain = "";

    public EventQuestHubConfig()
    {
    }

    public EventQuestHubConfig(string questId) => this.questId = questId;

    public string QuestId => questId;

    public string ProgressImageUrl => progressImageUrl;

    public string QuestChain => questChain;
}

public class RankedEventQuestHubConfig : EventQuestHubConfig, IRankedEventQuestHubConfig
{
    public const string DEFAULT_THEME = "default";

    public string qualifierImageUrl = "";
    public string themeId = "";

    public string QualifierImageUrl => qualifierImageUrl;

    public string ThemeId => string.IsNullOrEmpty(themeId) ? DEFAULT_THEME : themeId;
}
