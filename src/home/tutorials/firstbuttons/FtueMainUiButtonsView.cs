/// <summary>The bar for new players below the home screen. While it shows, the buttons that it replaces are gone.</summary>
public class FtueMainUiButtonsView : Component
{
    public OriginalUiFields OriginalUi = new();
    public NewUiFields NewUi = new();

    [NotStored]
    public IFtueMainUiController? Controller;

    private IHUDButtonEventManager? hudEvents;

    /// <summary>Nothing of the bar stands in the scene before the configuration asks for it.</summary>
    public static void Load()
    {
        Sole<FtueMainUiButtonsView>.Use(null, activityIndicator: false);
        Sole<FtueMainUiFeatureHypeView>.Use(null, activityIndicator: false);
    }

    public void ClickedClubButton() => Controller?.ClubButtonClicked();

    public void ClickedQuestButton() => Controller?.QuestsButtonClicked();

    public void ClickedFreeButton() => Controller?.FreeButtonClicked();

    public void ClickedLeaderboardsButton() => Controller?.LeaderBoardsButtonClicked();

    protected override void OnCreated() => Sole<FtueMainUiButtonsView>.Claim(this);

    protected override void OnFirstStep()
    {
        OriginalUi.RedStarLeaderboardsButton = GameObject.Find("LeaderboardHudUIV2");
        OriginalUi.ClubsButton = GameObject.Find("Panel_ClubButton_PI");
        OriginalUi.QuestsButton = GameObject.Find("Panel_ChallengeButton_PI");
        OriginalUi.FreeButton = GameObject.Find("UI_FreeCoinsButton");
        Controller = Locator.Inst.GetService<IFtueMainUiController>();
        if (Controller == null)
            return;
        Wire(Controller, true);
        hudEvents = Locator.Inst.GetRequiredService<IHUDButtonEventManager>();
        hudEvents.OnEvent += OnHudEvent;
        Controller.ButtonUiLoaded();
        Move(hudEvents.IsButtonAllowedToShow("FriendCenter"));
    }

    protected override void OnDestroyed()
    {
        Sole<FtueMainUiButtonsView>.Leave(this);
        hudEvents?.OnEvent -= OnHudEvent;
        if (Controller != null)
            Wire(Controller, false);
    }

    private static void Switch(bool on, params ReadOnlySpan<GameObject?> parts)
    {
        foreach (var part in parts)
            part.OrNull()?.SetActive(on);
    }

    private void Wire(IFtueMainUiController controller, bool wireup)
    {
        controller.WireupDisplayClubButton(ShowClubButton, wireup);
        controller.WireupDisplayFreeButton(ShowFreeButton, wireup);
        controller.WireupDisplayQuestsButton(ShowQuestButton, wireup);
        controller.WireupDisplayLeaderBoardsButton(ShowLeaderBoardsButton, wireup);
        controller.WireupSetClubsButtonTransparent(SetClubsButtonTransparent, wireup);
        controller.WireupSetQuestsButtonTransparent(SetQuestsButtonTransparent, wireup);
        controller.WireupSetLeaderboardsButtonTransparent(SetLeaderboardsButtonTransparent, wireup);
        controller.WireupSetNewUiVisible(ShowNewUiVisibility, wireup);
        controller.WireupSetOldUiVisible(ShowOldUiVisibility, wireup);
    }

    /// <summary>The bar stands wherever the other buttons below the home screen do. On the way back a level may have opened something.</summary>
    private void OnHudEvent(HUDButtonEvent hudEvent)
    {
        if (hudEvent is not (HUDButtonEvent.FriendCenterAllowedToShow or HUDButtonEvent.FriendCenterMustHide))
            return;
        Move(hudEvent == HUDButtonEvent.FriendCenterAllowedToShow);
        Controller?.UpdateState();
    }

    private void Move(bool isIn) => AnimatorHelper.PlayAnimation(NewUi.Animator, isIn ? NewUi.AnimatorStartCall : NewUi.AnimatorEndCall);

    private void ShowOldUiVisibility(bool show) =>
        Switch(show, OriginalUi.RedStarLeaderboardsButton, OriginalUi.ClubsButton, OriginalUi.QuestsButton, OriginalUi.FreeButton);

    private void ShowNewUiVisibility(bool show) => Switch(show, NewUi.Clubs, NewUi.Free, NewUi.MainBlock, NewUi.Quests, NewUi.RedStarLeaderboards);

    private void ShowClubButton(bool show) => Switch(show, NewUi.Clubs);

    private void ShowQuestButton(bool show) => Switch(show, NewUi.Quests);

    private void ShowFreeButton(bool show) => Switch(show, NewUi.Free);

    private void ShowLeaderBoardsButton(bool show) => Switch(show, NewUi.RedStarLeaderboards);

    private void SetClubsButtonTransparent(bool isGrey) => Tint(NewUi.Clubs, isGrey);

    private void SetQuestsButtonTransparent(bool isGrey) => Tint(NewUi.Quests, isGrey);

    private void SetLeaderboardsButtonTransparent(bool isGrey) => Tint(NewUi.RedStarLeaderboards, isGrey);

    private void Tint(GameObject? button, bool isGrey)
    {
        foreach (var image in button.OrNull()?.GetComponentsInChildren<Image>(false) ?? [])
            image.Color = isGrey ? NewUi.ButtonDisabledColor : NewUi.ButtonEnabledColor;
    }

    /// <summary>Found by their names. Where one is missing, its feature has no button yet.</summary>
    [Serializable]
    public class OriginalUiFields
    {
        [OptionalReference]
        public GameObject? RedStarLeaderboardsButton;

        [OptionalReference]
        public GameObject? ClubsButton;

        [OptionalReference]
        public GameObject? QuestsButton;

        [OptionalReference]
        public GameObject? FreeButton;
    }

    [Serializable]
    public class NewUiFields
    {
        public GameObject? MainBlock;
        public Animator? Animator;
        public string AnimatorStartCall = "show 2";
        public string AnimatorEndCall = "end 2";
        public GameObject? RedStarLeaderboards;
        public GameObject? Clubs;
        public GameObject? Quests;
        public GameObject? Free;
        public Color ButtonDisabledColor = new(0.6176f, 0.6176f, 0.6176f, 1);
        public Color ButtonEnabledColor = new(1, 1, 1, 1);
    }
}
