/*
 * Lets the player pick the shield that the next game builds, and writes its id into the game mode.
 * Each time the view is enabled it starts with the recommended shield. A tap on the selected
 * shield opens or closes the list, whose rows are made anew at each opening and call
 * PlayerSelectsShield when tapped. Both kinds of tap pass through StartButtonClick, so they share
 * one cooldown. SetSelectedShield is the one place where name, picture and game mode change
 * together.
 */
using System.Collections;

public interface IClubRacePreGameHUDShieldsView
{
    void SetRecommendedShield(ClubRaceClubShield? shield);

    void ResetShieldViews();
}

/// <summary>Which shield the next game builds. The one that the club needs most is chosen, and a list offers the others.</summary>
public class ClubRacePreGameHUDShieldsView : ClubRacePreGameHUDView<ClubRacePreGameHUDShieldsView>, IClubRacePreGameHUDShieldsView
{
    private const float SecondsBetweenTaps = 1, SecondsToHide = 1;

    public Animator? shieldsPopupAnimator;
    public Transform? ShieldInfoPrefabLocator;
    public GameObject? ShieldInfoPrefab;
    public Label? SelectedShieldName;
    public Image? SelectedShieldImage;
    public Canvas[] canvases = [];

    /// <summary>
    /// Not done for a second after an accepted tap.
    /// </summary>
    private CoroutineHandle? buttonCooldown;

    private static IClubRace_CfgDB_Wrapper Config => Services.Of<IClubRace_CfgDB_Wrapper>();

    private static IClubRaceAnalytics Analytics => Services.Of<IClubRaceAnalytics>();

    private static string EventId => Race.GetClubRace()?.eventId ?? "";

    public void SetRecommendedShield(ClubRaceClubShield? shield) => SetSelectedShield(shield);

    /// <summary>Wired to the chosen shield: opens and closes the list.</summary>
    public void ShowAllShieldsButtonClick()
    {
        if (StartButtonClick())
            ToggleShowingAllShields();
    }

    public void PlayerSelectsShield(ClubRaceClubShield shield)
    {
        if (!StartButtonClick())
            return;
        // The list is asked to close first, but the shield is selected even if the list is moving
        // and ignores that.
        ToggleShowingAllShields();
        SetSelectedShield(shield);
    }

    public void ResetShieldViews() => ShieldInfoPrefabLocator.DestroyChildren();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Skipped when there is no pre-game screen to tell.
        foreach (var canvas in canvases)
            LorvanePreGame.Inst.OrNull()?.AddCanvasToExcludeList(canvas, true);
    }

    /// <summary>
    /// Enabling the view again replaces the player's own choice with the recommended shield.
    /// </summary>
    protected override void OnEnabled() => SetRecommendedShield(Race.GetPreGameRecommendedShield());

    protected override void OnDisabled() => ResetShieldViews();

    private bool StartButtonClick()
    {
        // A refused tap doesn't restart the cooldown, so steady tapping gets through about once a
        // second.
        if (buttonCooldown is { IsDone: false })
            return false;
        buttonCooldown = UpdateMgr.Inst.StartSequence(DoWait());
        return true;

        static IEnumerator DoWait()
        {
            yield return SecondsBetweenTaps;
        }
    }

    private void SetSelectedShield(ClubRaceClubShield? shield)
    {
        if (shield == null)
            HOKU.Error("SetSelectedShield called with a null shield, defaulting to wind", HOKU.Topic.CLUB_RACE);
        // Without a shield the configuration's default gives the id, so the picture and the game
        // mode still get one while the name stays blank.
        var id = shield?.shieldId ?? Config.GetDefaultShieldSprite()?.shieldId ?? "";
        SelectedShieldName!.Text = shield == null ? "" : Race.GetLocalizedShieldName(id);
        SelectedShieldImage!.Sprite = Config.GetShieldSprite(id)?.sprite;
        // An image without a sprite would be drawn as a plain block, so it is switched off.
        SelectedShieldImage.GameObject.SetActive(SelectedShieldImage.Sprite != null);
        // The reminder at the table reads this id to pick its picture.
        Services.Of<IGameModeManager>().SetAdditionalInfo(id);
    }

    /// <summary>While the list moves, nothing happens.</summary>
    private void ToggleShowingAllShields()
    {
        // The list counts as open in the state "show" and as closed in "exit". In any other state
        // the tap does nothing, though it has already started the cooldown.
        if (AnimatorHelper.IsAnimationStatePlaying(shieldsPopupAnimator, "show"))
            HideShields();
        else if (AnimatorHelper.IsAnimationStatePlaying(shieldsPopupAnimator, "exit"))
            ShowShields();
    }

    private void ShowShields()
    {
        ResetShieldViews();
        // Each row gets this view as its parent, and reports a tap back to it.
        foreach (var shield in Race.GetClubShields())
            Instantiate(ShieldInfoPrefab!, ShieldInfoPrefabLocator!).GetComponent<ClubRaceGameTypeProgressHUDShieldView>()!.Init(this, shield, 0);
        AnimatorHelper.PlayAnimation(shieldsPopupAnimator, "show");
        Analytics.ShowShieldSelection(EventId);
    }

    private void HideShields()
    {
        AnimatorHelper.PlayAnimation(shieldsPopupAnimator, "hide");
        Analytics.CloseShieldSelection(EventId);
        UpdateMgr.Inst.StartSequence(GameObject, DoReset());

        IEnumerator DoReset()
        {
            // The rows stay until the hide animation has had its second; destroyed at once, they
            // would vanish from a list still in view.
            yield return SecondsToHide;
            ResetShieldViews();
        }
    }
}

public partial class ClubRaceGameTypeProgressHUDShieldView
{
    /// <summary>Wired to a shield of the list.</summary>
    public void ShieldSelectedButtonClick()
    {
        if (shield == null)
            return;
        // The parent may be gone by now; then nothing is selected.
        parentView.OrNull()?.PlayerSelectsShield(shield);
        Services.Of<IClubRaceAnalytics>().SelectShield(Race.GetClubRace()?.eventId ?? "", shield.shieldId, shield.count,
            Progress(Race.PointsTowardsNextShield(shield), Race.PointsRequiredForNextShield(shield)));
    }
}
