/// <summary>
/// Holds the home screen's feature buttons and lets other code show, hide or redraw those that
/// belong to clubs. The club buttons come from prefabs: OnCreated loads the club button, while the
/// race button is loaded when TryLoadClubRaceHudButtonView is called. Until that load answers,
/// calls that concern the race button do nothing. One instance at a time is reachable through Inst.
/// </summary>
public interface IBottomHudController
{
    void ToggleClubMainBottomButtons(bool on);

    void UpdateClubCompetitionHudIconImgForNormalState(Sprite sprite);

    void UpdateClubCompetitionHudIconImgForRewardState(Sprite sprite);

    void UpdateClubRaceHudIconImg(Sprite sprite);

    void TryLoadClubRaceHudButtonView();
}

/// <summary>The home screen's feature buttons, and the places of those that come with clubs.</summary>
public class BottomHudController : Component, IBottomHudController
{
    private const float Dim = 0.6f;

    [OptionalReference]
    public LeaderboardV2HUDUIController? lbV2Hud;

    [OptionalReference]
    public FreeCoinsHUDController? freeCoinsHud;

    [OptionalReference]
    public GameObject? clubCompetitionButtonGO;

    [OptionalReference]
    public GameObject? clubGiftShopButtonGO;

    [OptionalReference]
    public Image? clubCompetitionHudIconImgNormal;

    [OptionalReference]
    public Image? clubCompetitionHudIconImgReward;

    [OptionalReference]
    public PrefabInstance? clubRaceHudPI;

    [OptionalReference]
    public PrefabInstance? clubHudButtonControllerPI;

    /// <summary>
    /// Null until its prefab has loaded; the callback in TryLoadClubRaceHudButtonView sets it.
    /// </summary>
    private IClubRaceHudButtonView? clubRaceHudButtonView;
    private ClubHudButtonController? clubHudButtonController;

    public static BottomHudController? Inst { get; protected set; }

    /// <summary>Dims the pictures and words of a button whose feature is locked.</summary>
    public static void ProcessBadgeHighlight(GameObject[] objects, bool shouldHighlight)
    {
        // Locked parts get 0.6 in red, green and blue while alpha stays 1, so they turn darker and
        // not transparent.
        var light = shouldHighlight ? 1 : Dim;
        var color = new Color(light, light, light, 1);
        foreach (var part in objects)
        {
            // A part may carry a picture, words or both; what it lacks is passed over.
            part.GetComponent<Image>()?.Color = color;
            part.GetComponent<Label>()?.Color = color;
        }
    }

    public void ToggleClubMainBottomButtons(bool on)
    {
        clubRaceHudButtonView?.GameObject.OrNull()?.SetActive(on);
        clubCompetitionButtonGO.OrNull()?.SetActive(on);
        clubGiftShopButtonGO.OrNull()?.SetActive(on);
    }

    public void UpdateClubCompetitionHudIconImgForNormalState(Sprite sprite) => clubCompetitionHudIconImgNormal.OrNull()?.Sprite = sprite;

    public void UpdateClubCompetitionHudIconImgForRewardState(Sprite sprite) => clubCompetitionHudIconImgReward.OrNull()?.Sprite = sprite;

    public void UpdateClubRaceHudIconImg(Sprite sprite) => clubRaceHudButtonView?.SetHudIcon(sprite);

    public void TryLoadClubRaceHudButtonView()
    {
        // Once the view is there, further calls change nothing, so callers may repeat this freely.
        if (clubRaceHudButtonView == null && clubRaceHudPI.Exists())
            ClubRaceHudButtonView.LoadAndCall(clubRaceHudPI, view => clubRaceHudButtonView = view, false, true);
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            // A second instance removes itself before it loads anything, and Inst keeps pointing
            // at the first.
            Destroy(this);
            return;
        }
        Inst = this;
        if (!clubHudButtonController.Exists() && clubHudButtonControllerPI.Exists())
            ClubHudButtonController.LoadAndCall(clubHudButtonControllerPI, button => clubHudButtonController = button, false, true);
    }

    protected override void OnDestroyed()
    {
        // A duplicate that removed itself in OnCreated ends here too and must not clear the Inst
        // of the one that stays.
        if (Inst == this)
            Inst = null;
    }
}
