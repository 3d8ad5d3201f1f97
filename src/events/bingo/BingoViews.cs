using System.Collections;

[NotBuilt]
public partial class BingoInGameInfoBtnMgr : Component
{
    public static BingoInGameInfoBtnMgr? Inst { get; protected set; }

    public IEnumerator DoWaitForBingoCardFlyIn(Card? lastCard) => Array.Empty<object>().GetEnumerator();
}

[NotBuilt]
public partial class InGameBingoButton : Component
{
    public BetterButton? bingoProgressButton;
    public Animator? bingoProgressAnim;
    public BetterButton? bingoInfoButton;
    public InfoBubbleUICaller? bingoInfoBubbleCaller;
}

[NotBuilt]
public partial class BingoInfoBubbleView : Component
{
    public Transform? bingoInfoLocator;
    public InGameEventInfoView? bingoInfoView;

    public static void LoadAndCall(Action<BingoInfoBubbleView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public static BingoInfoBubbleView? _inst { get; protected set; }

    public static void Unload()
    {
    }
}

[NotBuilt]
public partial class BaseBingoEventCardView : Component
{
    public void TurnOffBackgroundObjectsForInfoBubbleView()
    {
    }
}

[NotBuilt]
public partial class BingoEventCardView : BaseBingoEventCardView;

[NotBuilt]
public partial class BingoV2EventCardView : BaseBingoEventCardView;
