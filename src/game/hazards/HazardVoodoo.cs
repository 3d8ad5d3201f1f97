/*
 * Runs a card whose rank changes with the stock. SetVoodooHazard draws direction, rank and suit,
 * shows the card's objects through StepsTo and then subscribes to the game's events. From then on
 * a stock flip reaches ChangeFaceValue with voodooUp, and an undone stock turn reaches it with the
 * opposite. Enabling only puts hazardVoodooGO back in its place, while disabling ends the
 * subscriptions, so RegisterCallbacks must run again before flips move the rank.
 */
using static Card;

/// <summary>
/// The voodoo card: its rank moves up or down with every turn of the stock. What matched it releases a butterfly, which pays whoever
/// catches it.
/// </summary>
public partial class HazardVoodoo : Component
{
    public const string VoodooArrowAnimUp = "arrow_up";
    public const string VoodooArrowAnimDown = "arrow_down";

    private const string Rest = "voodooCard_idleStandBy";

    /// <summary>Reports what fails when the card's pictures are switched.</summary>
    public static bool EnableWithTry;

    /// <summary>After such a failure the player gets another level of the club's event, and with the second switch a free play.</summary>
    public static bool TryToRecoverFromFail;
    public static bool TryToRecoverFromFailWithReward;

    public Animator? hazardVoodooAnimator;
    public Animator? hazardVoodooArrowAnimator;

    /// <summary>Leaves the card for a while when that is cleared.</summary>
    public GameObject? hazardVoodooGO;

    public GameObject? hazardVoodooArrowUpGO;
    public GameObject? hazardVoodooArrowDownGO;
    public GameObject? hazardVoodooButterflyGO;

    /// <summary>The flights from a card on the far right and on the far left.</summary>
    public string[] flyAnims = [];

    /// <summary>What the butterfly pays, in percent of the bet.</summary>
    public float tokensPct = 5;

    public Vector3 butterflyLocalPosDefault = new(0, 0.521f, -0.169f);

    /// <summary>
    /// Drawn once in SetVoodooHazard. Undo reverses it to take a step back, so a change in mid-game
    /// would make undo move the rank the wrong way.
    /// </summary>
    [NotStored]
    public bool voodooUp;

    private Card? card;
    /// <summary>
    /// Remembered in OnCreated, before the object can be moved elsewhere.
    /// </summary>
    private Transform? hazardVoodooGOParent;
    private IUpdateMgrService _updateMgr = null!;
    private ILevelAutoTunerLocalCache? _latCache;
    private bool _callbacksRegistered;
    /// <summary>
    /// The instances subscribed to are kept, so that UnregisterCallbacks detaches from the same
    /// objects even if Inst has changed since.
    /// </summary>
    private LorvaneVexoButtons? menu;
    private LorvaneResults? results;
    private Lorvane? game;

    private Card Owner => card ??= GameObject.GetComponentInParent<Card>(true)!;

    /// <summary>The arrow and the colour of the card say the same: red goes up, black goes down. It never begins as a king.</summary>
    public void SetVoodooHazard(bool tutorial)
    {
        voodooUp = Chance.Value > 0.5f;
        var isSecondSuit = Chance.Value > 0.5f;
        Owner.faceValue = (FaceValue)Chance.Range((int)FaceValue.Ace, (int)FaceValue.King);
        // The first draw picks the colour, the second one of its two suits: up gives Diamond or
        // Heart, down gives Club or Spade.
        Owner.suit = voodooUp ? isSecondSuit ? Suit.Diamond : Suit.Heart : isSecondSuit ? Suit.Club : Suit.Spade;
        SetVoodooArrow(voodooUp);
        EnableVoodooGOs(true);
        // Comes last, so if showing the objects throws, the card is left without subscriptions.
        RegisterCallbacks();
    }

    public void SetVoodooArrow(bool up)
    {
        // If either arrow is missing, neither is switched.
        if (!hazardVoodooArrowUpGO.Exists() || !hazardVoodooArrowDownGO.Exists())
            return;
        hazardVoodooArrowUpGO.SetActive(up);
        hazardVoodooArrowDownGO.SetActive(!up);
    }

    public void EnableVoodooGOs(bool enable)
    {
        // Both ways run the same steps in the same order; only the reporting differs.
        if (EnableWithTry)
            EnableVoodooGOsWithTry(enable);
        else
            foreach (var step in StepsTo(enable))
                step();
    }

    public void EnableVoodooGOsWithTry(bool enable)
    {
        // Counted up before each step runs, so the number sent is that of the failing step: 3
        // means Owner.Init threw. A 0 means the list could not be built, because naming Owner.Init
        // there already looks up the card.
        var reached = 0;
        try
        {
            foreach (var step in StepsTo(enable))
            {
                reached++;
                step();
            }
        }
        catch (Exception e)
        {
            Services.Of<ITempAnalyticHelper>().SendTempAnalytic("voodoo_exception", reached.ToString());
            HOKU.Error("EnableVoodooGOs exception", HOKU.Topic.SOLITAIRE_GAME, e);
            Recover();
            // The caller still sees the failure after it was reported.
            throw;
        }
    }

    public void RegisterCallbacks()
    {
        // A second subscription would move the rank twice for one turn of the stock.
        if (_callbacksRegistered)
            return;
        _callbacksRegistered = true;
        (menu, results, game) = (LorvaneVexoButtons.Inst.OrNull(), LorvaneResults.Inst.OrNull(), Lorvane.Inst.OrNull());
        menu?.onForfeitGameClicked += CleanupVoodoo;
        results?.OnResultsShown += OnResultsShown;
        results?.OnResultsExited += OnResultsExited;
        game?.onAfterFlipNextStockCardOrCards += OnFlipNextStockCard;
        Services.Of<IUndoAction>().onUndoFlicked += OnUndoFlicked;
    }

    public void UnregisterCallbacks()
    {
        if (!_callbacksRegistered)
            return;
        _callbacksRegistered = false;
        menu?.onForfeitGameClicked -= CleanupVoodoo;
        results?.OnResultsShown -= OnResultsShown;
        results?.OnResultsExited -= OnResultsExited;
        game?.onAfterFlipNextStockCardOrCards -= OnFlipNextStockCard;
        Services.Of<IUndoAction>().onUndoFlicked -= OnUndoFlicked;
    }

    public void OnFlipNextStockCard() => VoodooChangeCardFaceValue();

    public void VoodooChangeCardFaceValue() => ChangeFaceValue(voodooUp);

    public void ChangeFaceValue(bool up)
    {
        // The rank is assigned before Init runs, the same order as in StepsTo.
        Owner.faceValue = up ? IncreaseFaceValue(Owner.faceValue) : DecreaseFaceValue(Owner.faceValue);
        Owner.Init();
    }

    public void OnUndoFlicked(UndoInfo undoInfo)
    {
        // Only stock turns moved the rank, so other kinds of undo leave it alone.
        if (undoInfo.undoType == UndoInfo.UndoType.Stock)
            ChangeFaceValue(!voodooUp);
    }

    protected override void OnCreated()
    {
        _updateMgr = Locator.Inst.GetRequiredService<IUpdateMgrService>();
        _latCache = Locator.Inst.GetService<ILevelAutoTunerLocalCache>();
        hazardVoodooGOParent = hazardVoodooGO.OrNull()?.Transform.Parent;
    }

    protected override void OnEnabled() => EnsureVoodooGOIsParentedProperly();

    protected override void OnDisabled()
    {
        UnregisterCallbacks();
        // Handles of coroutines that were not started are null and are skipped.
        foreach (var running in (ReadOnlySpan<CoroutineHandle?>)[butterflyMovementCoro, voodooVanishCoro, gamePauseCheckHandle, butterflyOutOfViewHandle])
            running?.StopIncludingAllWaitHandles();
    }

    protected override void OnDestroyed()
    {
        // Does nothing if OnDisabled has already unsubscribed.
        UnregisterCallbacks();
        // It may be out and away.
        Destroy(hazardVoodooGO);
    }

    /// <summary>
    /// The steps are separate delegates so that a failing one can be counted. Order matters: when
    /// switching off, rank and suit become Joker and None before the card is told to show them and
    /// to run Init.
    /// </summary>
    private Action[] StepsTo(bool enable) =>
    [
        () =>
        {
            if (!enable)
                (Owner.faceValue, Owner.suit) = (FaceValue.Joker, Suit.None);
        },
        () => Owner.ShowRankAndSuit(true, !enable),
        Owner.Init,
        () => Owner.hazardOverlayGO.SetActiveIfThere(enable),
        () => Owner.hazardVoodooGO.SetActiveIfThere(enable),
    ];

    private static void Recover()
    {
        // The game mode is asked for only when the first switch is on.
        if (!TryToRecoverFromFail
            || Services.Of<IGameModeManager>().GetGameTypeFromGameMode() != LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent)
            return;
        if (TryToRecoverFromFailWithReward)
            StoreInventory.Inst.clubSeasonalEventInventory.ApplyDeltaForRewardType(RewardType.CSE_FREEPLAYS, 1, "voodoo_bug", true);
        Services.Of<IRandomLevelLoader>().UserEnteredSelectedLevel();
    }

    private void EnsureVoodooGOIsParentedProperly()
    {
        if (!hazardVoodooGO.Exists() || !hazardVoodooGOParent.Exists())
            return;
        var place = hazardVoodooGO.Transform;
        // With false the object keeps its local values instead of its place in the world; the next
        // line then sets them, so it sits exactly on its parent.
        place.SetParent(hazardVoodooGOParent, false);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
    }
}
