/// <summary>The icons that events have everywhere.</summary>
public interface IPregameEventIconCfgDb
{
    Sprite? GetSprite(EventHubCardType cardType);

    Sprite? GetSprite(IGoalSpecialEventData goal);

    Sprite? GetSprite(GoalSpecialEventData.ProgressType progressType);
}

public class PregameEventIconCfgDb : DataAsset, IPregameEventIconCfgDb
{
    public CardTypeIcon[] cardTypes = [];
    public ProgressIcon[] progressTypes = [];

    public static PregameEventIconCfgDb Inst => LorvaneGlobals.Inst?.eventIconCfgDb ?? new();

    public Sprite? GetSprite(EventHubCardType cardType) => Array.Find(cardTypes, icon => icon.type == cardType)?.sprite;

    public Sprite? GetSprite(IGoalSpecialEventData goal) => null;

    public Sprite? GetSprite(GoalSpecialEventData.ProgressType progressType) => Array.Find(progressTypes, icon => icon.type == progressType)?.sprite;

    public class CardTypeIcon
    {
        public EventHubCardType type;
        public Sprite? sprite;
    }

    public class ProgressIcon
    {
        public GoalSpecialEventData.ProgressType type;
        public Sprite? sprite;
    }
}

[NotBuilt]
public partial class PregameEventIconGroupController : Component
{
    public void Show()
    {
    }

    public void Hide()
    {
    }
}
