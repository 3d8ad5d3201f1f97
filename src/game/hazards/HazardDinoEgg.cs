/*
 * Holds the state of an egg card and the suit it asks for, and drives its shell, effects and
 * touches. SetDinoEggHazard makes the egg whole, and PlayDinoEggHazardDisplay shuffles the suits
 * and shows the first one. PlayClearDinoEggHazardOnce then moves it from Whole to Cracked and from
 * Cracked to Hatched, where the second step also starts the pterodactyl's flight.
 * PlayDinoEggHazardVanish drops the shell, and a touch can cut that short through
 * dinoEggVanishCoro. CleanUpDinoEgg ends a flight and resets the visuals when the hazard is
 * switched off or the game is forfeited.
 */
using System.Collections;
using static Card;

/// <summary>
/// The dino egg: a card of the wanted suit cracks it, one of another suit hatches it. The young pterodactyl then takes a card off the table.
/// </summary>
public partial class HazardDinoEgg : Component
{
    public enum DinoEggState
    {
        NotSet = 0,
        Whole = 1,
        Cracked = 2,
        Hatched = 3,
    }

    /// <summary>Switched with its parent and the parent above.</summary>
    public GameObject? hazardDinoEggGO;

    public Animator? hazardDinoEggAnimator;
    public GameObject? babyPterodactylParentGO;
    public GameObject? babyPterodactylGO;
    public Animator? babyPterodactylAnimator;
    public GameObject? clubPattern;
    public GameObject? heartPattern;
    public GameObject? diamondPattern;
    public GameObject? spadePattern;
    public GameObject? crackOverlay;
    public GameObject? fxEggCrack;
    public GameObject? fxEggBreak;
    public GameObject? fxBoomerangHit;

    [NotStored]
    public DinoEggState dinoEggState;

    [NotStored]
    public Suit suitNeeded;

    /// <summary>
    /// The four suits in shuffled order, with no suit twice, so two hits in a row ask for different
    /// suits.
    /// </summary>
    private readonly List<int> suitAsIntList = [];
    private IUpdateMgrService _updateMgr = null!;
    private ILorvaneApp _lorvaneApp = null!;
    private LorvaneVexoButtons? menu;
    private Card? card;
    private int currentSuitIndex;
    /// <summary>
    /// Lets OnClicked tell whether the shell is still on its way out, and stop it.
    /// </summary>
    private CoroutineHandle? dinoEggVanishCoro;

    private Card Owner => card ??= GameObject.GetComponentInParent<Card>(true)!;

    public DinoEggState GetDinoEggState() => dinoEggState;

    public Suit GetSuitNeeded() => suitNeeded;

    public void SetDinoEggHazard(bool isTutorial)
    {
        dinoEggState = DinoEggState.Whole;
        // ResetEgg does not touch the overlay, so a crack from an earlier egg is removed here.
        crackOverlay.SetActiveIfThere(false);
        EnableDinoEggGOs(true);
    }

    /// <summary>An egg has no rank, and a suit only on its shell.</summary>
    public void EnableDinoEggGOs(bool enable)
    {
        if (!enable)
        {
            // Ends a flight that is still running before the card is handed its new look.
            CleanUpDinoEgg();
            (Owner.faceValue, Owner.suit) = (FaceValue.Joker, Suit.None);
        }
        Owner.ShowRankAndSuit(!enable, !enable);
        Owner.Init();
        hazardDinoEggGO.ShowHolders(enable);
    }

    public void PlayDinoEggHazardDisplay() => InitializeAndRandomizeSuitList();

    /// <summary>Every hit counts alike; whether the card fits was asked before.</summary>
    public void PlayClearDinoEggHazardOnce(Suit suit, bool clearWithPowerUp, Card hazardDinoEggCard, WastePileCards wastePileCards,
        Vector3 wastePilePosition, bool isDoubleWastePile)
    {
        if (dinoEggState == DinoEggState.Whole)
        {
            dinoEggState = DinoEggState.Cracked;
            // The suit for the second hit is chosen at once, so the pattern on the cracked shell
            // already shows it.
            SetNextSuitNeeded();
            crackOverlay.SetActiveIfThere(true);
            Hit(fxEggCrack, "dino_egg_idle");
        }
        else if (dinoEggState == DinoEggState.Cracked)
        {
            ClearHazardDinoEggSequence(hazardDinoEggCard, wastePileCards, wastePilePosition, isDoubleWastePile);
            dinoEggState = DinoEggState.Hatched;
            Hit(fxEggBreak, "dino_egg_break");
            // The eye resumes when the flight gives back its count and no other one is active. A
            // further hit on a hatched egg matches neither branch and does nothing.
            _lorvaneApp.PauseMagicEyeIfActive();
        }
    }

    public void PlayDinoEggHazardVanish() => dinoEggVanishCoro = _updateMgr.StartSequence(DoPlayDinoEggHazardVanish());

    /// <summary>A touch hurries the shell away.</summary>
    public void OnClicked()
    {
        if (Lorvane.Inst is { isGamePaused: true })
            return;
        _updateMgr.StartSequence(Hurry());

        IEnumerator Hurry()
        {
            // Keeps the handle it sees now, so the stop after the wait hits this vanish and not a
            // later one stored in the field.
            if (dinoEggVanishCoro is not { IsDone: false } vanish)
                yield break;
            yield return 1f;
            vanish.StopIncludingAllWaitHandles();
        }
    }

    public void PlayFx(Transform? target, GameObject? fxTemplate) => SceneHelper.PlayEffect(fxTemplate, target);

    /// <summary>Also ends a flight that is under way, as the next game has other cards.</summary>
    public void CleanUpDinoEgg()
    {
        // The flight is stopped before the bird is put back; otherwise it could go on moving the
        // bird after the reset.
        show?.StopIncludingAllWaitHandles();
        show = null;
        ResetPterodactyl();
        ResetEgg();
    }

    protected override void OnCreated()
    {
        _updateMgr = Locator.Inst.GetRequiredService<IUpdateMgrService>();
        _lorvaneApp = Locator.Inst.GetRequiredService<ILorvaneApp>();
        // Kept in a field so that OnDestroyed unsubscribes from the same object. Without a menu
        // nothing is subscribed.
        menu = LorvaneVexoButtons.Inst;
        menu?.onForfeitGameClicked += CleanUpDinoEgg;
    }

    protected override void OnDestroyed()
    {
        menu?.onForfeitGameClicked -= CleanUpDinoEgg;
        // It may be out and away.
        Destroy(babyPterodactylGO);
    }

    private void InitializeAndRandomizeSuitList()
    {
        // The list outlives a game. Without clearing it, a second display would leave eight
        // entries and suits could repeat.
        suitAsIntList.Clear();
        suitAsIntList.AddRange([(int)Suit.Spade, (int)Suit.Heart, (int)Suit.Club, (int)Suit.Diamond]);
        MathUtil.Shuffle(suitAsIntList);
        currentSuitIndex = 0;
        // The index moves on before it is read, so entry 1 is asked for first. With Heart, Club,
        // Spade, Diamond the whole egg wants Club and the cracked one Spade.
        SetNextSuitNeeded();
    }

    private void SetNextSuitNeeded()
    {
        // Before the first display the list is empty, and the remainder below would divide by
        // zero.
        if (suitAsIntList.Count == 0)
            return;
        currentSuitIndex = (currentSuitIndex + 1) % suitAsIntList.Count;
        suitNeeded = (Suit)suitAsIntList[currentSuitIndex];
        ShowPattern(suitNeeded);
    }

    /// <summary>
    /// Compares the suit with each pattern, so Suit.None hides all four, which is how ResetEgg uses
    /// it.
    /// </summary>
    private void ShowPattern(Suit suit)
    {
        clubPattern.SetActiveIfThere(suit == Suit.Club);
        heartPattern.SetActiveIfThere(suit == Suit.Heart);
        diamondPattern.SetActiveIfThere(suit == Suit.Diamond);
        spadePattern.SetActiveIfThere(suit == Suit.Spade);
    }

    private void Hit(GameObject? effect, string state)
    {
        PlayFx(Owner.root, effect);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_paperCrunch");
        AnimatorHelper.PlayAnimation(hazardDinoEggAnimator, state);
    }

    private IEnumerator DoPlayDinoEggHazardVanish()
    {
        Owner.PlayDropTopWasteAnim(null, null);
        InputMgr.Inst.onTouchBegin.Subscribe(HurryIfTouched, SubscriptionPriority.High, nameof(HazardDinoEgg));
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            // The input manager may be gone by the time this coroutine ends.
            if (InputMgr.InstEnabled)
                InputMgr.Inst.onTouchBegin.Unsubscribe(HurryIfTouched);
        });
        // Polls until the drop animation is over. A card without an animPlayer ends the loop at
        // once.
        while (Owner.animPlayer is { isPlaying: true })
            yield return null;
        ResetEgg();
    }

    private bool HurryIfTouched(TouchRef touch)
    {
        if (Owner.DidTouchHitCard(touch))
            OnClicked();
        // True passes the touch on to the other listeners, whether or not the card was hit.
        return true;
    }

    /// <summary>
    /// Puts the shell back in place below its parent. It stays switched on or off as it was;
    /// EnableDinoEggGOs decides that.
    /// </summary>
    private void ResetEgg()
    {
        if (!hazardDinoEggGO.Exists())
            return;
        (hazardDinoEggGO.Transform.LocalPosition, hazardDinoEggGO.Transform.LocalRotation) = (Vector3.zero, Quaternion.identity);
        ShowPattern(Suit.None);
    }
}

/// <summary>Marks the egg in the lesson about it.</summary>
public class HazardDinoEggFtueController : Component;
