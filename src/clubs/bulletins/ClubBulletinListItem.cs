/// <summary>A paper on the club's board.</summary>
public class ClubBulletinListItem : Component
{
    /// <summary>
    /// The board picks one of these for each paper at every redraw, and Setup derives from it which
    /// controls show.
    /// </summary>
    public enum Mode
    {
        Reading,

        /// <summary>It can be edited and taken down.</summary>
        Leading,
        Moving,
        Writing,
    }

    /// <summary>Degrees by which papers hang askew, one after the other.</summary>
    private static readonly float[] Leanings = [-1.6f, 1.1f, -0.7f, 1.8f];

    public Image? paper;
    public UserPortraitUIController? portrait;
    public Label? usernameText;
    public Label? timestampText;
    public Label? titleText;
    public Label? msgText;
    public InputField? messageInputField;
    public GameObject? editButtons;
    public GameObject? moveUpBtn;
    public GameObject? moveDownBtn;
    public Color adminBackgroundColor = Color.white;

    /// <summary>
    /// Replaced at every Setup, because a paper outlives the note object it shows: a newer club
    /// brings another object with the same guid, and the buttons must act on that one.
    /// </summary>
    private ClubBulletinUIController board = null!;
    private ClubBulletinModel note = null!;
    /// <summary>
    /// Whether the last Setup was in Writing mode, so that the input field is filled only on the
    /// way into that mode.
    /// </summary>
    private bool isWriting;
    /// <summary>
    /// Size and place of the text as first laid out. ShowText works from these, or the text would
    /// shrink and sink further at each redraw.
    /// </summary>
    private Vector2? textSize, textPlace;

    /// <summary>What is being typed stays, whatever comes in meanwhile.</summary>
    internal void Setup(ClubBulletinUIController board, ClubBulletinModel note, int place, Mode mode, bool canMoveUp, bool canMoveDown)
    {
        (this.board, this.note) = (board, note);
        GameObject.SetActive(true);
        // The leanings repeat after their last: place 5 takes index 1 and hangs at 1.1 degrees.
        paper!.Transform.LocalEulerAngles = new Vector3(0, 0, Leanings[place % Leanings.Length]);
        paper.Color = note.IsAdminBulletin() ? adminBackgroundColor : Color.white;
        portrait!.SetSpriteById(note.picId, fbId: note.facebookId);
        usernameText!.Text = note.Author;
        timestampText!.Text = DateOf(note);
        // The text makes way for the input field while the note is being written.
        ShowText(mode != Mode.Writing);
        editButtons!.SetActive(mode == Mode.Leading);
        moveUpBtn!.SetActive(mode == Mode.Moving && canMoveUp);
        moveDownBtn!.SetActive(mode == Mode.Moving && canMoveDown);
        messageInputField!.GameObject.SetActive(mode == Mode.Writing);
        // Redraws also happen during typing, for instance when the club's data arrives. Filling
        // the field then would wipe out what was typed.
        if (mode == Mode.Writing && !isWriting)
        {
            messageInputField.SetTextWithoutNotice(note.bulletinMessage ?? "");
            messageInputField.Activate();
        }
        isWriting = mode == Mode.Writing;
    }

    /// <summary>
    /// Called after Edit has redrawn the board, as that puts the stored message into the field and
    /// this replaces it with the text that wasn't taken.
    /// </summary>
    internal void Retype(string text) => messageInputField!.Text = text;

    /// <summary>Wired to its button, as all that follow.</summary>
    public void OnEditButtonClicked() => board.Edit(note);

    public void OnDeleteButtonClicked() => board.Delete(note);

    /// <summary>
    /// Trimmed here, so that blanks at the ends alone don't count as a change when the board
    /// compares it with the stored message.
    /// </summary>
    public void OnSaveButtonClicked() => board.Save(note, messageInputField!.Text.Trim());

    public void OnCancelButtonClicked() => board.CancelEdit();

    public void OnMoveBulletinUpButtonClicked() => board.Move(note, true);

    public void OnMoveBulletinDownButtonClicked() => board.Move(note, false);

    /// <summary>A title takes its room from the text below it.</summary>
    private void ShowText(bool isShown)
    {
        var title = note.GetTitle();
        (titleText!.Text, msgText!.Text) = (title, note.GetText());
        titleText.GameObject.SetActive(isShown && title.Length > 0);
        msgText.GameObject.SetActive(isShown);
        var room = titleText.GameObject.RectTransform.SizeDelta.y;
        textSize ??= msgText.GameObject.RectTransform.SizeDelta;
        textPlace ??= msgText.GameObject.RectTransform.AnchoredPosition;
        // With a title 40 high, a text 200 high becomes 160 high and moves down by 20. With its
        // pivot in the middle, its lower edge thus stays where it was.
        msgText.GameObject.RectTransform.SizeDelta = title.Length > 0 ? textSize.Value - new Vector2(0, room) : textSize.Value;
        msgText.GameObject.RectTransform.AnchoredPosition = title.Length > 0 ? textPlace.Value - new Vector2(0, room / 2) : textPlace.Value;
    }

    /// <summary>
    /// An empty editor id means that the note was never changed since it was created. Signing sets
    /// editor and edit time together, so label and date match.
    /// </summary>
    private static string DateOf(ClubBulletinModel note) => Text.Inst.TranslateIfContains(string.IsNullOrEmpty(note.editUserId) ? "label_created_date" : "label_edited_date",
        [TimeUtils.ShortDate(note.GetLastChangeDateTime())]);
}
