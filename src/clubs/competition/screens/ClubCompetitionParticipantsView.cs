/// <summary>The members of the club with their shovels.</summary>
public class ClubCompetitionParticipantsView : Component, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    public enum Context
    {
        /// <summary>Shovels that were used.</summary>
        Playfield = 0,

        /// <summary>Shovels that were earned, and who has still to play.</summary>
        Qualification = 1,
    }

    public GameObject? rowTemplate;
    public LoopScrollRect? loopRect;
    public Label? qualifiedMemberCount;

    private List<ClubCompetitionParticipantModel> participants = [];
    private Context _context;

    public void SetParticipants(List<ClubCompetitionParticipantModel> all, Context context, int membersNeeded)
    {
        // Has to be compared before the fields are overwritten. The same tuids in the same order
        // mean that only the members' data can differ; a changed order counts as another list.
        var isSameList = all.Select(static one => one.tuid).SequenceEqual(participants.Select(static one => one.tuid));
        (participants, _context, loopRect!.viewHelper) = (all, context, this);
        if (isSameList)
            loopRect.RefillCellsDueToDataChange();
        else
            loopRect.RefillCells();
        var qualified = all.Count(static one => !one.potentialParticipantForUi);
        // With 3 qualified and 5 needed both numbers are shown; a caller that passes 0 gets the
        // second text, as no count is below 0.
        qualifiedMemberCount!.Text = qualified < membersNeeded
            ? Text.Inst.TranslateIfContains("cc_qualified_members", [$"{qualified}", $"{membersNeeded}"])
            : Text.Inst.TranslateIfContains("cc_qualified_members_enough", [$"{qualified}"]);
    }

    public int NumOfItems() => participants.Count;

    /// <summary>
    /// Rows share the template's height, whatever the index.
    /// </summary>
    public float SizeOfRow(int idx) => rowTemplate!.RectTransform.SizeDelta.y;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        // A recycled row still holds the tuid and number of its last member, and Init relies on
        // them to decide whether to count up.
        var row = (reusableCell.OrNull()?.GameObject ?? Instantiate(rowTemplate!, parent)).GetComponent<ClubCompetitionParticipantListItemView>()!;
        row.Init(participants[idx], _context);
        return row.GameObject.RectTransform;
    }
}
