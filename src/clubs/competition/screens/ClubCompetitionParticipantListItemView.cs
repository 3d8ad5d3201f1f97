/*
 * Draws one club member's row in a recycled list, with portrait, name and shovel number. Init
 * takes the new data and compares it with the number and tuid kept from the call before. If the
 * same member has used more shovels since then, the CountUp coroutine walks the number up;
 * otherwise Write sets it at once.
 */
using System.Collections;
using System.Globalization;

/// <summary>A member with his shovels. When he digs while one looks on, they are counted up one by one.</summary>
public class ClubCompetitionParticipantListItemView : Component
{
    private const float SecondsBefore = 0.1f, SecondsEach = 0.2f, SecondsOfFx = 1;

    public Animator? animator;
    public Transform? fxAnchor;
    public GameObject? plusOneFx;
    public Label? playerName;
    public Label? shovelCount;
    public UserPortraitUIController? portrait;
    public GameObject? checkerGrp;
    public GameObject? checkObj;
    public GameObject? grayCover;

    /// <summary>
    /// -1 means that nothing was shown yet, so the first Init writes its number without counting.
    /// </summary>
    private int _shovels = -1;
    private string _tuid = "";
    private CoroutineHandle? counting;

    public void Init(ClubCompetitionParticipantModel participant, ClubCompetitionParticipantsView.Context context)
    {
        var (isUsed, tuid) = (context == ClubCompetitionParticipantsView.Context.Playfield, participant.tuid ?? "");
        var (before, isSame) = (_shovels, _tuid == tuid);
        (_shovels, _tuid) = (isUsed ? participant.totalShovelsUsed : participant.totalShovelsEarned, tuid);
        // Ends a count that is still under way, else it would go on writing over the new number.
        counting?.Stop();
        if (isUsed && isSame && before >= 0 && before < _shovels)
            UpdateMgr.Inst.StartSequence(ref counting, GameObject, CountUp(before));
        else
            Write(_shovels);
        if (!isSame)
        {
            portrait!.SetPortraitByTuid(tuid, true);
            Services.Of<IClubCompetitionUIManager>().SetPlayerName(tuid, name =>
            {
                // The row may show somebody else by now.
                if (this.Exists() && _tuid == tuid)
                    playerName!.Text = name;
            });
        }
        checkerGrp!.SetActive(!isUsed);
        checkObj!.SetActive(!participant.potentialParticipantForUi);
        grayCover!.SetActive(participant.potentialParticipantForUi);
        AnimatorHelper.PlayAnimation(animator, tuid == PlayerData.GetPlayerData().userId ? "PlayerIdle" : "Idle");
    }

    private void Write(int shovels) => shovelCount!.Text = shovels.ToString(CultureInfo.InvariantCulture);

    private IEnumerator CountUp(int from)
    {
        Write(from);
        yield return SecondsBefore;
        // From 3 to 5 this writes 3, then 4 and 5 with 0.2 seconds after each; _shovels is the
        // target, not the number on show.
        for (var shovels = from + 1; shovels <= _shovels; shovels++)
        {
            Destroy(Instantiate(plusOneFx!, fxAnchor!, false), SecondsOfFx);
            Write(shovels);
            yield return SecondsEach;
        }
    }
}
