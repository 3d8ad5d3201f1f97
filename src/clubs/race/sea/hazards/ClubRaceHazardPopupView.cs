/*
 * Fills a bubble about one hazard and shows it for a few seconds. Init must come before ShowPopup,
 * which reads the stored hazard and distance. ShowPopup writes the texts, lets ShowShield add the
 * defence if the club has a shield for this hazard, and starts ShowForAWhile, which waits, plays
 * the hiding animation and switches the root off. Whether the bubble is open is read from the
 * animator and not from a flag, and both ShowPopup and TryHideImmediately go by that.
 */
using System.Collections;

/// <summary>Tells how a danger hits, what it costs, and whether the player's club is armed against it.</summary>
public sealed class ClubRaceHazardPopupView : Component
{
    private const string ANIM_SHOW = "PerksFtue_btnShow", ANIM_HIDE = "PerksFtue_btnHide", ANIM_IDLE = "Idle";
    private const float LongestShow = 5, HideSeconds = 1, Missing = 0.5f;

    public BetterButton popupBtn = null!;
    public Image shieldImg = null!;
    public Label shieldInfo = null!;
    public Label hazardNameText = null!;
    public Label hitChanceText = null!;
    public Label setbackText = null!;

    /// <summary>Shown once the club's boat has passed, and before.</summary>
    public GameObject clearedGrp = null!;
    public GameObject notClearedGrp = null!;

    /// <summary>The club has a shield against it.</summary>
    public GameObject crossOutGrp = null!;
    public GameObject root = null!;
    public Animator animator = null!;

    private int _distanceToPlayer;
    private ClubRaceTrackHazardNode _hazard = null!;
    private CoroutineHandle? _infoCoro;

    /// <summary>
    /// The hiding state counts as visible too, so a call while the bubble closes doesn't open it
    /// again. The names must match the animator's states.
    /// </summary>
    public bool IsVisible => animator.StateOn() is var state && (state.Is(ANIM_SHOW) || state.Is(ANIM_IDLE) || state.Is(ANIM_HIDE));

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    public void Init(ClubRaceTrackHazardNode hazard, int distanceToPlayer) => (_hazard, _distanceToPlayer) = (hazard, distanceToPlayer);

    public void ShowPopup()
    {
        if (IsVisible)
            return;
        // A boat exactly at the hazard's distance counts as past it. Without a club the comparison
        // with null is false, so the hazard counts as not cleared.
        var isCleared = Race.GetMyClub()?.progressDistance >= _hazard.distanceFromStart;
        clearedGrp.SetActive(isCleared);
        notClearedGrp.SetActive(!isCleared);
        // Cleared on each showing, since ShowShield sets it only if the club has a shield for this
        // hazard.
        crossOutGrp.SetActive(false);
        hazardNameText.Text = Race.GetLocalizedHazardName(_hazard.hazardID);
        // Rounded to one decimal: a probability of 0.125 is shown as 12.5%.
        hitChanceText.Text = string.Format(Text.Inst.TranslateIfContains("cr_label_chance"), $"{MathF.Round(_hazard.hitProbability * 100, 1)}%");
        setbackText.Text = Text.Inst.Count("cr_hazard_bubble_risk", _hazard.setbackTravelPoints);
        if (Race.GetClubShields().Find(one => one.hazardId == _hazard.hazardID) is { } shield)
            ShowShield(shield);
        UpdateMgr.Inst.StartSequence(ref _infoCoro, GameObject, ShowForAWhile());
        Services.Of<IClubRaceAnalytics>().ShowHazardPopup(Race.GetClubRace()?.eventId ?? "", _distanceToPlayer, _hazard.hazardID, _hazard.hitProbability * 100);
    }

    public void TryHideImmediately()
    {
        if (!IsVisible)
            return;
        // Stopped first, or the sequence would run on, play the hiding animation and later switch
        // off a root that may have been opened again.
        _infoCoro?.Stop();
        root.SetActive(false);
    }

    private void ShowShield(ClubRaceClubShield shield)
    {
        var isReady = !shield.IsOutOfStock;
        crossOutGrp.SetActive(isReady);
        shieldInfo.Text = Text.Inst.TranslateIfContains(isReady ? "cr_defense_ready" : "cr_defense_not_ready");
        shieldImg.ShowIfAny(Services.Of<IClubRace_CfgDB_Wrapper>().GetShieldSprite(shield.shieldId)?.sprite);
        // A shield out of stock is still shown, at half opacity.
        shieldImg.Color = shieldImg.Color with { a = isReady ? 1 : Missing };
    }

    /// <summary>A touch elsewhere closes it; while a finger rests on it, its time doesn't run.</summary>
    private IEnumerator ShowForAWhile()
    {
        root.SetActive(true);
        // Lets the frame of opening pass, so that a press in it isn't taken for a touch elsewhere.
        yield return null;
        for (var elapsed = 0f; elapsed < LongestShow;)
        {
            // Only frames without a press add to the time. A press on popupBtn adds nothing and
            // keeps the bubble open; one anywhere else ends the loop early.
            if (!Input.AnyDown)
                elapsed += Clock.Delta;
            else if (TouchedButton.Find() != popupBtn)
                break;
            yield return null;
        }
        animator.Play(ANIM_HIDE);
        // Gives the hiding animation a second to run before the root goes off.
        yield return HideSeconds;
        root.SetActive(false);
    }
}
