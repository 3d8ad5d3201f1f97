/*
 * Shows the group of play buttons that fits the state of the boat, or a text that tells why there
 * are none. The controller, made in OnCreated, sets texts and eligibility through the Enable
 * methods, while callers outside show or hide the whole group through Switch. Both meet in
 * isHidden: as long as it is set, the controller's updates change the content but don't bring
 * anything into sight. Init has to follow OnCreated, since it asks the race which features are on,
 * and has to precede a click, which needs the main view.
 */
using static LorvaneActiveGameInfo;

public interface IClubRacePlayButtonGroupView
{
    GameObject GameObject { get; }

    void Init(ClubRacePlayerQualificationState clubState, IClubRaceMainView mainView);

    void UpdateIneligibleText(string text);

    void EnableIneligibleText(bool enable);

    void EnablePlayButtons(bool enable);

    void SetGamesLeft(int left);

    void ShowPlayButtonGroupIfAllowed();

    void ForceShowPlayButton();

    void HidePlayButtonGroup();

    void OnPlayButtonClicked(LorvaneGameSubType gameSubType);
}

/// <summary>What a player can do at sea: the games that his boat's state offers, or why there are none.</summary>
public class ClubRacePlayButtonGroupView : Component, IClubRacePlayButtonGroupView
{
    public Label? ineligibleText;
    public GameObject? btnGrp;
    public ButtonSubgroup[] buttonSubgroups = [];
    public GameObject? bgImgeGrp;
    public Label? gamesLeft;
    public Label? gamesLeftNoAttackFeature;
    public GameObject? gamesLeftContainer;
    public GameObject? gamesLeftNoAttackFeatureContainer;

    private IClubRaceSolitaireGameUIManager race = null!;
    private IClubRacePlayButtonGroupController controller = null!;
    private IClubRaceMainView? mainView;

    /// <summary>News of the race, which come every few seconds, don't bring back what gives way to the story of what has happened.</summary>
    private bool isHidden;

    /// <summary>
    /// With attack and repair off the boat's state is ignored. A state that has no group of its own
    /// also falls back to the one for INTACT.
    /// </summary>
    private GameObject? CurrentSubgroup => Subgroup(race.AttackAndRepairFeaturesEnabled() ? controller.GetBoatState() : ClubRaceBoatState.INTACT)
        ?? Subgroup(ClubRaceBoatState.INTACT);

    public void Init(ClubRacePlayerQualificationState clubState, IClubRaceMainView mainView)
    {
        this.mainView = mainView;
        bgImgeGrp!.SetActive(true);
        // The two containers exclude each other, and SetGamesLeft picks its label by the same
        // feature test.
        gamesLeftContainer!.SetActive(race.AttackAndRepairFeaturesEnabled());
        gamesLeftNoAttackFeatureContainer!.SetActive(!race.AttackAndRepairFeaturesEnabled());
    }

    public void UpdateIneligibleText(string text) => ineligibleText!.Text = text;

    public void EnableIneligibleText(bool enable) => ineligibleText!.GameObject.SetActive(enable && !isHidden);

    /// <summary>
    /// The fitting subgroup is chosen even while the group is hidden, so it is already right when
    /// the group comes back.
    /// </summary>
    public void EnablePlayButtons(bool enable)
    {
        btnGrp!.SetActive(enable && !isHidden);
        if (enable)
            ShowSubgroup();
    }

    public void SetGamesLeft(int left) => (race.AttackAndRepairFeaturesEnabled() ? gamesLeft : gamesLeftNoAttackFeature)!.Text = $"{left}";

    /// <summary>
    /// Turns on either the buttons or the explanation. The wording isn't set here but comes from
    /// the controller's last update.
    /// </summary>
    public void ShowPlayButtonGroupIfAllowed() => Switch(race.CheckPlayerEligibleToPlay(), !race.CheckPlayerEligibleToPlay(), true);

    /// <summary>
    /// Shows the buttons without asking whether the player may play. The controller's next update
    /// in an active race applies its own answer again.
    /// </summary>
    public void ForceShowPlayButton() => Switch(true, false, true);

    public void HidePlayButtonGroup() => Switch(false, false, false);

    public void OnPlayButtonClicked(LorvaneGameSubType gameSubType) => controller.OnPlayButtonClicked(mainView!, gameSubType);

    protected override void OnCreated()
    {
        race = Services.Of<IClubRaceSolitaireGameUIManager>();
        controller = Services.Make<ClubRacePlayButtonGroupController>(this);
    }

    protected override void OnEnabled()
    {
        // Has to come first: the controller updates the view at once, and with isHidden set that
        // fills in texts and numbers without showing them.
        HidePlayButtonGroup();
        controller.OnEnableView();
    }

    protected override void OnDisabled() => controller.OnDisableView();

    private void Switch(bool buttons, bool explanation, bool isShown)
    {
        // Set before the two Enable calls, because both read it. Set after them, a call to show
        // would still be held back by the old value.
        isHidden = !isShown;
        EnablePlayButtons(buttons);
        EnableIneligibleText(explanation);
        bgImgeGrp!.SetActive(isShown);
    }

    private void ShowSubgroup()
    {
        // Looked up once and then compared with each entry, so one group is on and the others are
        // off. If not even INTACT has a group there is nothing to show, and the error is logged.
        var current = CurrentSubgroup;
        foreach (var one in buttonSubgroups)
            one.ButtonSubGroup!.SetActive(one.ButtonSubGroup == current);
        if (current == null)
            HOKU.Error("Unable to find a Button Subgroup for ClubRaceBoatState == boatState. (ClubRacePlayButtonView.GetButtonSubgroupForCurrentBoatState)",
                HOKU.Topic.CLUB_RACE);
    }

    /// <summary>
    /// The first entry for a state wins, and null means there is none.
    /// </summary>
    private GameObject? Subgroup(ClubRaceBoatState state) => Array.Find(buttonSubgroups, one => one.BoatState == state)?.ButtonSubGroup;

    [Serializable]
    public class ButtonSubgroup
    {
        public ClubRaceBoatState BoatState;
        public GameObject? ButtonSubGroup;
    }
}
