/// <summary>Praises a feature in three pictures, and says from which level on it is open.</summary>
public class FtueMainUiFeatureHypeView : Component
{
    private const string BackContext = "FeatureHype";

    public ReferenceFields References = new();
    public EventFields Events = new();
    public FtueTypeFields _ClubOverview = new();
    public FtueTypeFields _RslOverview = new();
    public FtueTypeFields _QuestsOverview = new();

    [NotStored]
    public IFtueMainUiController? Controller;

    private readonly List<Action> CleanupActions = [];
    private BackButtonGuard? backButton;

    private IFtueUiConfig? Config => Controller?.FtueUiConfig;

    public void SetupView() => Enabled = true;

    public void HideAnyFeatureHypeOrUnlock()
    {
        backButton?.StopListening();
        AnimatorHelper.PlayAnimation(References.RootAnimator, "Hide");
        CleanUp();
    }

    protected override void OnCreated() => Sole<FtueMainUiFeatureHypeView>.Claim(this);

    protected override void OnFirstStep()
    {
        backButton = new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), BackContext);
        Controller ??= Locator.Inst.GetService<IFtueMainUiController>();
        Wire(true);
        References.Root.OrNull()?.SetActive(true);
        References.BackgroundCover.OrNull()?.SetActive(true);
    }

    protected override void OnDestroyed()
    {
        Sole<FtueMainUiFeatureHypeView>.Leave(this);
        backButton?.Release();
        Wire(false);
    }

    private void Wire(bool wireup)
    {
        Events.FtueConfigLoaded.Wireup(OnLiveOpsLoaded, wireup);
        Controller?.WireupDisplayClubsHype(ShowClubsHype, wireup);
        Controller?.WireupDisplayQuestsHype(ShowQuestsHype, wireup);
        Controller?.WireupDisplayLeaderboardsHype(ShowRedStarLeaderBoardHype, wireup);
        Controller?.WireupDisplayClubsUnlock(ShowClubsUnlock, wireup);
        Controller?.WireupDisplayQuestsUnlock(ShowQuestsUnlock, wireup);
        Controller?.WireupDisplayLeaderboardsUnlock(ShowRedStarLeaderboardUnlock, wireup);
    }

    private void ShowClubsHype() => ShowHypeView(_ClubOverview, Config?.ClubsActiveAtLevel ?? 0);

    private void ShowQuestsHype() => ShowHypeView(_QuestsOverview, Config?.QuestsActiveAtLevel ?? 0);

    private void ShowRedStarLeaderBoardHype() => ShowHypeView(_RslOverview, Config?.LeaderboardsActiveAtLevel ?? 0);

    private void ShowClubsUnlock() => Log.Error(nameof(ShowClubsUnlock), this);

    private void ShowQuestsUnlock() => Log.Error(nameof(ShowQuestsUnlock), this);

    private void ShowRedStarLeaderboardUnlock() => Log.Error(nameof(ShowRedStarLeaderboardUnlock), this);

    private void OnLiveOpsLoaded()
    {
        Enabled = true;
        Enabled = false;
    }

    private void ShowHypeView(FtueTypeFields fields, int unlockLevel)
    {
        CleanUp();
        var text = Text.Inst;
        References.TitleText.OrNull()?.Text = text.TranslateIfContains(fields.TitleText);
        References.SubTitleText.OrNull()?.Text = string.Format(text.TranslateIfContains(fields.SubTitleText), unlockLevel);
        Place(fields.Image1Prefab, References.Image1Location, References.Image1Text, fields.Image1SubText);
        Place(fields.Image2Prefab, References.Image2Location, References.Image2Text, fields.Image2SubText);
        Place(fields.Image3Prefab, References.Image3Location, References.Image3Text, fields.Image3SubText);
        AnimatorHelper.PlayAnimation(References.RootAnimator, "Show");
        backButton?.Listen(HideAnyFeatureHypeOrUnlock);
    }

    private void Place(GameObject? picture, RectTransform? location, Label? caption, string text)
    {
        caption.OrNull()?.Text = Text.Inst.TranslateIfContains(text);
        if (!picture.Exists() || !location.Exists())
            return;
        var copy = Instantiate(picture, location);
        var place = copy.RectTransform;
        (place.AnchorMin, place.AnchorMax) = (location.AnchorMin, location.AnchorMax);
        (place.AnchoredPosition, place.SizeDelta) = (location.AnchoredPosition, location.SizeDelta);
        place.Position = location.Position;
        CleanupActions.Add(() => Destroy(copy));
    }

    private void CleanUp()
    {
        foreach (var remove in CleanupActions)
            remove();
        CleanupActions.Clear();
    }

    [Serializable]
    public class ReferenceFields
    {
        public GameObject? Root;
        public GameObject? BackgroundCover;
        public Animator? RootAnimator;
        public RectTransform? Image1Location;
        public RectTransform? Image2Location;
        public RectTransform? Image3Location;
        public Label? Image1Text;
        public Label? Image2Text;
        public Label? Image3Text;
        public Label? TitleText;
        public Label? SubTitleText;
    }

    [Serializable]
    public class EventFields
    {
        private readonly FieldEvent _FtueConfigLoaded = new();

        public IFieldEvent FtueConfigLoaded => _FtueConfigLoaded;
    }

    /// <summary>What is told of one feature: keys of texts, and pictures.</summary>
    [Serializable]
    public class FtueTypeFields
    {
        public string TitleText = "";
        public string SubTitleText = "";

        [OptionalReference]
        public GameObject? Image1Prefab;
        public string Image1SubText = "";

        [OptionalReference]
        public GameObject? Image2Prefab;
        public string Image2SubText = "";

        [OptionalReference]
        public GameObject? Image3Prefab;
        public string Image3SubText = "";
    }
}
