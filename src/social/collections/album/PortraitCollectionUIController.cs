/// <summary>From where the album was opened.</summary>
public enum PlayerProfilePortraitLaunceSource
{
    VexoMenu = 0,
    PlayerProfileV2 = 1,
}

/// <summary>The album: all portraits that can be won, the player's own or somebody else's. A won one can be worn.</summary>
[CanUnloadPrefabInstance]
public partial class PortraitCollectionUIController : UIBaseController
{
    public GameObject? loadingGO;
    public GameObject? dataContainer;

    [OptionalReference]
    public BetterButton? fbResetBtn;
    public GameObject? portraitItemPrefab;

    /// <summary>Turns to the next page.</summary>
    public BetterButton? pageLeftBtn;

    /// <summary>Turns to the page before.</summary>
    public BetterButton? pageRightBtn;
    public AlbumPage? leftPage;
    public AlbumPage? rightPage;
    public AlbumPage? flipperLeftPage;
    public AlbumPage? flipperRightPage;
    public GameObject? flipperPage;
    public Animator? flipperAnimator;
    public Label? collectionTitle;
    public Label? pageNumber;
    public Label? collectedNumber;
    public UserPortraitUIController? userPortrait;
    public Label? userName;
    public Label? portraitTitle;
    public Label? portraitDescription;
    public Label? portraitStatus;
    public GameObject? progressBar;
    public Slider? progressBarXfm;
    public GameObject? setPortraitBtn;

    [NotStored]
    public PlayerProfilePortraitLaunceSource launceSource;

    /// <summary>
    /// The item whose details stand beside the pages and whose picture OnSetPortraitClicked puts
    /// on. It may have been destroyed, hence the OrNull calls before it is used.
    /// </summary>
    private CollectionItem? selectedPortraitItem;
    /// <summary>
    /// True once Fill has run. Until then Turn does nothing and no item is marked as viewed.
    /// </summary>
    private bool isInitialized;
    /// <summary>
    /// Counts from 0, while the page number on screen counts from 1.
    /// </summary>
    private int currentPageIndex;
    private string? otherPlayerPicId;
    private string? otherPlayerFBId;

    /// <summary>Which goals somebody else has reached; null in the player's own album.</summary>
    private Dictionary<string, bool>? otherPlayerGoalCompletion;

    public static PortraitCollectionUIController? Inst => Sole<PortraitCollectionUIController>.Inst;

    public static bool IsShowing => Inst is { panel.ActiveInHierarchy: true };

    protected override string BackButtonContext => "PortraitCollection";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    /// <summary>
    /// Needs a loaded database and an index below NumCollections; Turn refuses a step that would
    /// leave this range.
    /// </summary>
    private CollectionData Current => CollectionDataDB.Inst!.GetCollectionData(currentPageIndex)!;

    /// <summary>
    /// Gives 0 while there is no database, and then Turn refuses each step.
    /// </summary>
    private static int NumCollections => CollectionDataDB.Inst?.GetNumAvailableCollections() ?? 0;

    /// <summary>
    /// Null in the player's own album; otherwise the test by which the pages learn what the other
    /// player has won.
    /// </summary>
    private Func<string, bool>? IsOthersDone => otherPlayerGoalCompletion == null ? null : IsOtherPlayerGoalComplete;

    /// <summary>
    /// Takes in the two fixed pages and leaves out the flipper's, which show their content just
    /// while a page turns.
    /// </summary>
    private IEnumerable<CollectionItem> ShownItems => [.. rightPage!.Items, .. leftPage!.Items];

    public static void LoadAndCall(Action<PortraitCollectionUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<PortraitCollectionUIController>.Use(action, callOnFailure, activityIndicator);

    /// <param name="collectionToShow">Null for the first.</param>
    public void ShowMyCollection(string? playerName, string? collectionToShow)
    {
        userName!.Text = playerName ?? "";
        (otherPlayerGoalCompletion, otherPlayerPicId, otherPlayerFBId) = (null, null, null);
        // Whose album it is and which page comes first must be settled before Show, because Fill
        // reads both.
        currentPageIndex = CollectionDataDB.Inst?.GetCollectionDataIndex(collectionToShow) ?? 0;
        Show();
    }

    /// <summary>The album opens as soon as the server has told what is in it.</summary>
    public void ShowOtherPlayerCollection(string? playerName, string? otherPlayerPicId, string otherPlayerUserId, string? otherPlayerFBId)
    {
        userName!.Text = playerName ?? "";
        (this.otherPlayerPicId, this.otherPlayerFBId, currentPageIndex) = (otherPlayerPicId, otherPlayerFBId, 0);
        var waiting = new ActivityIndicator();
        SyncDataNetwork.Inst.GetOtherPlayersSyncData(otherPlayerUserId, [CollectionSyncNamespace.Inst], (error, documents) =>
        {
            // Disposed before anything else, so that the indicator goes away on each of the ways
            // out below, error included.
            waiting.Dispose();
            if (error != null)
            {
                Services.Of<IGenericDialogManager>().Alert("Error", error);
                return;
            }
            // The player may have left while the request was running.
            if (!this.Exists())
                return;
            // The documents are read into a namespace of their own and not into
            // CollectionSyncNamespace.Inst, which holds the player's own goals.
            var theirs = new CollectionSyncNamespace();
            foreach (var document in documents ?? [])
                theirs.SyncServerData(document, false);
            // ToDictionary throws on a null or repeated id, so each goal may occur only once. A
            // map that isn't null, even an empty one, makes this somebody else's album.
            otherPlayerGoalCompletion = theirs.GetAllGoals().ToDictionary(static goal => goal.Id!, static goal => goal.IsComplete());
            Show();
        });
    }

    /// <summary>
    /// A goal that isn't in the map counts as not reached, and so does every goal while the
    /// player's own album is shown.
    /// </summary>
    public bool IsOtherPlayerGoalComplete(string goalId) => otherPlayerGoalCompletion?.GetValueOrDefault(goalId) == true;

    public void SelectPortraitItem(CollectionItem? cItem)
    {
        // A null is logged and leaves the former selection in place.
        if (cItem == null)
        {
            HOKU.Error("CollectionItem cItem should not be null!", HOKU.Topic.PORTRAIT_COLLECTION);
            return;
        }
        // The old selection is cleared before the new one is set. The other way round, choosing
        // the same item twice would leave it without its border.
        selectedPortraitItem.OrNull()?.SetSelected(false);
        SetPortraitTextInfo(cItem);
        selectedPortraitItem = cItem;
        cItem.SetSelected(true);
    }

    public void SetPortraitTextInfo(CollectionItem portraitItem)
    {
        var isOwn = otherPlayerGoalCompletion == null;
        (portraitTitle!.Text, portraitDescription!.Text, portraitStatus!.Text) = (portraitItem.Title, portraitItem.Description, portraitItem.Status);
        // The button is offered for a portrait that is the player's own, is won and isn't the one
        // worn now.
        setPortraitBtn!.SetActive(isOwn && portraitItem.IsComplete && portraitItem.ImageId != PlayerData.GetPlayerData().picId);
        progressBar!.SetActive(isOwn && !portraitItem.IsComplete && portraitItem.ShouldShowProgressBar());
        // Progress may overshoot the target: 12 of 10 gives 1.2, which is held at 1 for the
        // slider.
        progressBarXfm!.Value = Math.Clamp(portraitItem.PercentComplete, 0, 1);
    }

    /// <summary>Wired to the button.</summary>
    public void OnSetPortraitClicked()
    {
        // During a turn the selection still belongs to the page that goes, so nothing can be worn
        // until DoTurnPage has selected an item of the new one.
        if (selectedPortraitItem is not { IsComplete: true, ImageId: { } picId } || isPageFlipping)
            return;
        Wear(picId, selectedPortraitItem.Sprite);
        GoalChangePortraitData.ReportProgress();
    }

    /// <inheritdoc cref="OnSetPortraitClicked"/>
    public void OnFbResetButtonClicked()
    {
        // Wear runs in the callback, once there is a sprite to show; that is why it checks whether
        // the album still exists.
        if (PlayerData.GetPlayerData().facebookId is { Length: > 0 } facebookId)
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(PortraitCollectionData.FacebookPicId, sprite => Wear(PortraitCollectionData.FacebookPicId, sprite), facebookId, this);
    }

    /// <summary>Wired to the button; the back button does the same.</summary>
    public void OnClickCloseButton()
    {
        // Marked before the flush, so that the viewed flags go out with it.
        MarkPortraitsAsViewedOnPage();
        CollectionSyncNamespace.Inst.Flush(null);
        RemoveEventForBackButton();
        Hide();
    }

    public void MarkPortraitsAsViewedOnPage()
    {
        // Items find their records by goal id among the player's own, so marking from here in
        // somebody else's album would change the player's records.
        if (otherPlayerGoalCompletion != null || !isInitialized)
            return;
        foreach (var item in ShownItems)
            item.MarkAsViewedOnPage();
    }

    public void UpdatePortraitAnimations()
    {
        foreach (var item in ShownItems)
            item.SetAnimStatus();
    }

    /// <summary>The way back to the photo, for who has one.</summary>
    public void SetupFbResetBtn()
    {
        var player = PlayerData.GetPlayerData();
        fbResetBtn.OrNull()?.GameObject.SetActive(otherPlayerGoalCompletion == null && !string.IsNullOrEmpty(player.facebookId));
        // Dead while the photo is already in use, that is with no picture id, an empty one or the
        // one that stands for the photo.
        fbResetBtn.OrNull()?.Interactable = player.picId is not (null or "" or PortraitCollectionData.FacebookPicId);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PortraitCollectionUIController>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<PortraitCollectionUIController>.Leave(this);
    }

    private void Wear(string picId, Sprite? sprite)
    {
        // Saving and announcing come before the test for the album, so the choice holds even if
        // the album was closed while a sprite was loading.
        PlayerData.GetPlayerData().SavePlayerPic(picId);
        PortraitCollectionTracker.TellNewPortrait(picId);
        if (!this.Exists())
            return;
        userPortrait!.SetSprite(sprite, picId, true);
        SetupFbResetBtn();
        // Shown again because the button for wearing depends on the picture id that has just
        // changed.
        if (selectedPortraitItem.OrNull() is { } selected)
            SetPortraitTextInfo(selected);
    }
}
