/*
 * Shows the bingo while a level is played and on the node of a level. When a level is won, a copy
 * of its last card flies from the table to the bingo button and gives way to a spark. The bubble
 * is loaded on demand through LoadAndCall, announces itself as Inst when created, and is then
 * filled by ShowBoat. The button and the node icon mainly hold references and an idle animation.
 */
using System.Collections;

/// <summary>Shows during a level that it counts for the bingo, and opens its cards.</summary>
public class InGameBingoButton : Component
{
    public GameObject? bingoProgressButton;
    public Animator? bingoProgressAnim;
    public BetterButton? bingoInfoButton;
    public InfoBubbleUICaller? bingoInfoBubbleCaller;
    public BingoInGameInfoBtnMgr? bingoInGameButtonCtrl;
}

/// <summary>Sends the last card of a won level to the bingo's button.</summary>
public class BingoInGameInfoBtnMgr : Component
{
    private const float PAUSE_TIME = 3;
    private const float FlightTime = 1.5f;
    private const float Afterglow = 2;

    public GameObject? bingoInGameBtnFlyInPrefab;
    public GameObject? sparkFxPrefab;

    /// <summary>
    /// The pause of 3 is fixed and not tied to the landing. It outlasts the flight of 1.5, so a
    /// waiting sequence goes on after the card has arrived. Change one only with an eye on the
    /// other. Without a last card the sequence ends at once.
    /// </summary>
    public IEnumerator DoWaitForBingoCardFlyIn(Card? lastCard)
    {
        if (!lastCard.Exists())
            yield break;
        StartBingoLastCardFlyIn(lastCard);
        yield return PAUSE_TIME;
    }

    public void StartBingoLastCardFlyIn(Card? lastCard)
    {
        if (!lastCard.Exists())
            return;
        var copy = Instantiate(bingoInGameBtnFlyInPrefab!, Transform, false);
        // The argument true finds the cell view even if it sits on an inactive child.
        copy.GetComponentInChildren<BingoCellListItemView>(true)?.SetCellViewForInGameFlyAnimation(BaseBingoEventManager.LastCardFailedMatchData.Of(lastCard));
        // The copy is a child of the button, so it has to be moved to the card's place before the
        // flight is set up.
        copy.Transform.Position = lastCard.GetPosition();
        if (copy.GetComponentInChildren<AnimateToTarget>(true) is not { } mover)
            return;
        // A flight that can't be started is logged and goes no further, so the sequence that
        // called it still gets its pause.
        try
        {
            mover.SetTarget(Transform.Position);
            mover.AnimateBezierPathFromEndpoints(new Vector2(1, 0.91f), new Vector2(0.43f, 0.39f), FlightTime, () => OnCompleted(copy));
        }
        catch (Exception exception)
        {
            HOKU.Error(" BingoInGameInfoBtnMgr => Exception on fly animation sequence ", HOKU.Topic.BINGO, exception.ToString());
        }
    }

    private void OnCompleted(GameObject copy)
    {
        // Hidden on landing, so only the spark is seen; the copy and the spark are both destroyed
        // 2 later.
        copy.SetActive(false);
        Destroy(copy, Afterglow);
        Destroy(Instantiate(sparkFxPrefab!, Transform, false), Afterglow);
    }
}

/// <summary>The boat of an event, in a bubble over the table.</summary>
[CanUnloadPrefabInstance]
public class BingoInfoBubbleView : Component
{
    public GameObject? bingoInfoLocator;
    public InGameEventInfoView? bingoInfoView;
    public GameObject? panel;

    public static BingoInfoBubbleView? Inst { get; private set; }

    /// <summary>
    /// With callOnFailure the action can run without a bubble. It then gets null, so it has to
    /// check.
    /// </summary>
    public static void LoadAndCall(Action<BingoInfoBubbleView?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<BingoInfoBubbleView>(static () => Inst.Exists(), () => action?.Invoke(Inst.OrNull()), callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst.Exists())
            PrefabInstance.UnloadInstance(Inst);
        // Cleared even when the bubble was destroyed elsewhere, so no reference to a dead object
        // stays behind.
        Inst = null;
    }

    /// <param name="goalId">The quest of the event; empty for the bingo.</param>
    public void ShowBoat(string goalId)
    {
        // Comes first because it clears the place of an earlier card and also turns the panel off.
        // After the next line it would hide what was just shown.
        HideBoat();
        panel!.SetActive(true);
        var info = Services.Of<IInGameEventInfoController>();
        info.RegisterView(bingoInfoView!);
        info.CreateEventCardForInfoBubble(goalId, goalId == "");
    }

    public void HideBoat()
    {
        bingoInfoLocator!.Transform.DestroyChildren();
        panel!.SetActive(false);
    }

    /// <summary>
    /// LoadAndCall looks for Inst, so it has to be set as soon as the bubble is created.
    /// </summary>
    protected override void OnCreated() => Inst = this;
}

/// <summary>Hops on the node of a level that counts.</summary>
public class BingoLevelNodeIcon : Component
{
    public Animator? anim;

    protected override void OnCreated() => anim!.Play("bingo_eventicon_idle");
}
