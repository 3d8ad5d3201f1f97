/// <summary>The club's notes on their board. Everybody reads them; the leaders write them, order them and take them down.</summary>
[CanUnloadPrefabInstance]
public partial class ClubBulletinUIController : UIBaseModalDialogController
{
    /// <summary>
    /// Counts the club's own notes alone; those of the game take no room from them.
    /// </summary>
    public const int MAX_CLUB_CREATED_BULLETINS = 4;

    /// <summary>More papers hang smaller, in two rows.</summary>
    private const int OneRow = 4;

    private static readonly Vector3 SmallPaper = new(0.75f, 0.75f, 1);

    public GameObject? notesRoot;
    public GameObject? notePrefab;
    public GameObject? noBulletinsPostedGO;
    public GameObject? addBulletinButtonGO;
    public GameObject? reorderOrCancelButtonGO;
    public GameObject? saveReorderButtonGO;
    public Label? reorderOrCancelText;

    /// <summary>
    /// By guid. Reusing a paper keeps the text being typed in it, which a new one would lose.
    /// </summary>
    private readonly Dictionary<string, ClubBulletinListItem> papers = [];
    private ClubsOperationManager clubs = null!;
    /// <summary>
    /// Null until a club is known. A newer object replaces it while the board is open, so callbacks
    /// that need the old one must hold on to it.
    /// </summary>
    private ClubModel? club;
    /// <summary>
    /// The one note being written, or null. While it is set, all others can only be read.
    /// </summary>
    private ClubBulletinModel? edited;
    private bool isReorderActive;

    /// <summary>Each change sends the whole board, so the next one waits until the club has answered: it would undo the last.</summary>
    private bool isSending;

    public static ClubBulletinUIController? Inst => Sole<ClubBulletinUIController>.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private bool IsLeader => club?.IsLeader(UserId) == true;

    public static void LoadAndCall(Action<ClubBulletinUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubBulletinUIController>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second board stops here, before it subscribes to anything.
        if (!Sole<ClubBulletinUIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyUpdatedPlayerClub += OnUpdatedMyClub;
        clubs.onSuccessfullyLeftClub += OnLeftClub;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Unset if OnCreated stopped early. Otherwise the handlers must go, or the manager would
        // keep calling a destroyed board.
        if (clubs is { } known)
        {
            known.onSuccessfullyUpdatedPlayerClub -= OnUpdatedMyClub;
            known.onSuccessfullyLeftClub -= OnLeftClub;
        }
        Sole<ClubBulletinUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // What is known hangs there until the club answers, and also if it doesn't.
        (club, edited, isReorderActive) = (ClubsCachedDataCenter.Inst.MyClub, null, false);
        ShowNotes();
        // The answer takes the same path as any later update, which also ignores it if the board
        // was closed meanwhile.
        clubs.GetClubByUserId(UserId, (found, error) =>
        {
            if (found != null)
                OnUpdatedMyClub(found);
            else
                HOKU.Warn($"Getting club information error in ClubBulletinUIController. {error}", HOKU.Topic.CLUB_BULLETINS);
        });
    }

    /// <summary>Takes what another leader has changed meanwhile, and keeps what is being written here if that still fits.</summary>
    private void OnUpdatedMyClub(ClubModel? newer)
    {
        if (newer == null || !IsShowing)
            return;
        // Has to run before the club is replaced, as it compares both. The same object already
        // carries its own new note and order.
        if (club != null && club != newer)
            CarryOver(club, newer);
        club = newer;
        ShowNotes();
    }

    private void OnLeftClub(ClubModel? left)
    {
        if (IsShowing)
            Hide();
    }

    /// <summary>
    /// A new note moves over if there is room. An edited one must be unchanged in the newer club,
    /// or saving would overwrite another leader's work. A started order survives only if the newer
    /// club still has the order it began from and the same guids in the same sequence, because an
    /// order consists of indexes into that sequence.
    /// </summary>
    private void CarryOver(ClubModel older, ClubModel newer)
    {
        // An empty message marks a note that was never saved, since Save refuses empty texts.
        if (edited != null && ClubBulletinModel.IsEmptyMessageString(edited.bulletinMessage))
        {
            if (newer.GetClubBulletinsLength() >= MAX_CLUB_CREATED_BULLETINS)
                GiveUp("label_added_last_news");
            else
                newer.SetNewClubBulletin(edited);
        }
        else if (edited != null && !newer.ContainsClubBulletinWithNoChanges(edited))
            GiveUp(newer.ContainsClubBulletin(edited) ? "label_concurrent_news_edit" : "label_deleted_news_edit");
        else if (isReorderActive && older.IsEditingDisplayOrderEqual(newer) && older.AreClubBulletinGuidsEqual(newer))
            newer.CopyClubBulletinDisplayOrders(older);
        else if (isReorderActive)
            GiveUp("label_modify_during_reorder");
    }

    /// <summary>
    /// Only clears the state and tells why; redrawing is left to the caller.
    /// </summary>
    private void GiveUp(string reason)
    {
        (edited, isReorderActive) = (null, false);
        Dialogs.Alert("label_alert_error_news_title", reason);
    }

    /// <summary>
    /// Builds the whole board from the fields, so each change to them is followed by a call to
    /// this.
    /// </summary>
    private void ShowNotes()
    {
        var notes = Enumerable.Range(0, club?.GetTotalBulletinsLength() ?? 0).Select(place => club!.GetClubBulletinModel(place, false, false)!).ToList();
        // Copied to a list first, because the loop removes from the dictionary it reads.
        foreach (var gone in papers.Keys.Except(notes.Select(static note => note.bulletinGuid)).ToList())
        {
            Destroy(papers[gone].GameObject);
            papers.Remove(gone);
        }
        for (var place = 0; place < notes.Count; place++)
        {
            var note = notes[place];
            if (!papers.TryGetValue(note.bulletinGuid, out var paper))
                papers[note.bulletinGuid] = paper = Instantiate(notePrefab!, notesRoot!.Transform, false).GetComponent<ClubBulletinListItem>()!;
            paper.Transform.SiblingIndex = place;
            // With two of the game's notes and three of the club's, the latter hang at places 2 to
            // 4: 2 can only move down, 3 both ways, 4 only up.
            paper.Setup(this, note, place, ModeOf(note), place > club!.GetNonClubBulletinsLength(), place < notes.Count - 1);
        }
        notesRoot!.Transform.LocalScale = notes.Count > OneRow ? SmallPaper : Vector3.one;
        // Without a known club nothing is said, as it may well have notes.
        noBulletinsPostedGO!.SetActive(club != null && notes.Count == 0);
        // True only with a club at hand, as nobody leads a missing one; the lines below rely on
        // that.
        var mayChange = IsLeader && edited == null && !isSending;
        addBulletinButtonGO!.SetActive(mayChange && !isReorderActive && club!.GetClubBulletinsLength() < MAX_CLUB_CREATED_BULLETINS);
        // One note has no order to change. During reordering the same button stays and cancels.
        reorderOrCancelButtonGO!.SetActive(mayChange && club!.GetClubBulletinsLength() > 1);
        saveReorderButtonGO!.SetActive(mayChange && isReorderActive);
        reorderOrCancelText!.Text = Text.Inst.TranslateIfContains(isReorderActive ? "cancel" : "reorder");
        if (club != null)
            SeenNotes.Remember(club);
    }

    /// <summary>
    /// The note being written comes first, as it keeps its field whatever else holds. It is found
    /// by guid, since a newer club has another object for it.
    /// </summary>
    private ClubBulletinListItem.Mode ModeOf(ClubBulletinModel note)
    {
        if (note.bulletinGuid == edited?.bulletinGuid)
            return ClubBulletinListItem.Mode.Writing;
        if (edited != null || isSending || !IsLeader || !note.IsAllowedToEdit(club!, UserId))
            return ClubBulletinListItem.Mode.Reading;
        return isReorderActive ? ClubBulletinListItem.Mode.Moving : ClubBulletinListItem.Mode.Leading;
    }
}
