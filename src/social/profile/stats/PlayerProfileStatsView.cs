/*
 * Shows a player's event stats either as one rolling line or as a full list. OnCreated builds the
 * controller and fills the rows with the loading text; LoadEventStats waits for that controller,
 * which then sends each number back through the setters to the row that RowOf picks. Enabling the
 * panel starts Roll through the controller. Roll works on copies of the list's rows, placed under
 * singleRowRoot, so the list itself stays untouched.
 */
using System.Collections;

public interface IPlayerProfileStatsView
{
    void CollapseStats();

    void ExpandStats();

    void ScrollStats(bool withDelay);

    void SetEventMostRecentlyCompleted(PlayerProfileEventStatsTypesEnum statsEvent, long? stat);

    void SetEventLifeTime(PlayerProfileEventStatsTypesEnum statsEvent, long? stat);

    void SetEventSingleEventHighScore(PlayerProfileEventStatsTypesEnum statsEvent, long? stat);
}

/// <summary>The club events of a profile: a single line that rolls on to the next every few seconds, or all of them in a list.</summary>
public class PlayerProfileStatsView : Component, IPlayerProfileStatsView
{
    private const float Rest = 3;

    public Animator? animator;
    public Transform? singleRowRoot;
    public ScrollView? scrollView;
    public PlayerProfileStatsRowView? tributeRow;
    public PlayerProfileStatsRowView? clubRaceRow;
    public PlayerProfileStatsRowView? cseRow;
    public PlayerProfileStatsRowView? clubCompetitionRow;
    public string EXPAND_ANIM = "PlayerStatMenu_Expand";
    public string COLLAPSE_ANIM = "PlayerStatMenu_Collapse";

    /// <summary>Stands in for numbers that haven't come yet.</summary>
    public string LOADING = "loading";

    private IPlayerProfileStatsController? _controller;
    /// <summary>
    /// Kept so that ScrollStats can tell whether a roll is still running.
    /// </summary>
    private CoroutineHandle? _rollingCoro;

    /// <summary>The panel may still be about to wake.</summary>
    public void LoadEventStats(string? tuid)
    {
        if (!string.IsNullOrEmpty(tuid))
            UpdateMgr.Inst.StartSequence(GameObject, Load(tuid), runWhileInactive: true);
    }

    public void OnClickToggleExpand()
    {
        // Read before either animation is started, as Play would change the state that is asked
        // for here.
        var isExpanded = AnimatorHelper.IsAnimationStatePlaying(animator, EXPAND_ANIM);
        if (isExpanded)
            _controller?.OnCollapse();
        else
            _controller?.OnExpand();
        // The list and the single line swap places: a click while expanded hides the list and
        // shows the line.
        scrollView!.GameObject.SetActive(!isExpanded);
        singleRowRoot!.GameObject.SetActive(isExpanded);
    }

    public void CollapseStats() => animator!.Play(COLLAPSE_ANIM);

    public void ExpandStats() => animator!.Play(EXPAND_ANIM);

    public void ScrollStats(bool withDelay)
    {
        // True if there was no roll yet or the last one is done. A second roll would put its
        // copies under the same root and move it too.
        if (_rollingCoro is not { IsDone: false })
            _rollingCoro = UpdateMgr.Inst.StartSequence(GameObject, Roll(withDelay));
    }

    public void SetEventMostRecentlyCompleted(PlayerProfileEventStatsTypesEnum statsEvent, long? stat) => RowOf(statsEvent)?.SetMostRecentyScore(stat);

    public void SetEventLifeTime(PlayerProfileEventStatsTypesEnum statsEvent, long? stat) => RowOf(statsEvent)?.SetLifeTimeScore(stat);

    public void SetEventSingleEventHighScore(PlayerProfileEventStatsTypesEnum statsEvent, long? stat) => RowOf(statsEvent)?.SetSingleEventHighScore(stat);

    protected override void OnCreated()
    {
        _controller = new PlayerProfileStatsController(this, Services.Of<IPlayerProfileStats>());
        var loading = Text.Inst.TranslateIfContains(LOADING);
        // The loading text goes in before LoadStats can run, so it can't overwrite a number.
        foreach (var row in Enum.GetValues<PlayerProfileEventStatsTypesEnum>())
            RowOf(row)?.SetAll(loading);
    }

    protected override void OnEnabled() => _controller?.OnEnable();

    private IEnumerator Load(string tuid)
    {
        // The controller is made in OnCreated, which may come later than the call to
        // LoadEventStats.
        while (_controller == null)
            yield return null;
        _controller.LoadStats(tuid);
    }

    /// <summary>
    /// PerksTributes has no arm of its own and falls to the last one, as would a kind added to the
    /// enum.
    /// </summary>
    private PlayerProfileStatsRowView? RowOf(PlayerProfileEventStatsTypesEnum kind) => (kind switch
    {
        PlayerProfileEventStatsTypesEnum.ClubCompetition => clubCompetitionRow,
        PlayerProfileEventStatsTypesEnum.ClubRace => clubRaceRow,
        PlayerProfileEventStatsTypesEnum.ClubSeasonalEvent => cseRow,
        _ => tributeRow,
    }).OrNull();

    private IEnumerator Roll(bool withDelay)
    {
        var rows = Enumerable.Range(0, scrollView!.Content!.ChildCount).Select(place => scrollView.Content.GetChild(place)).ToList();
        yield return new RunAfterCurrentCoroutine(_ => Clear());
        if (withDelay)
            yield return 1f;
        Place(rows[0], 0);
        // The index wraps around: with four rows, 3 is followed by (3 + 1) % 4 = 0. The loop has
        // no end of its own.
        for (var index = 0; ; index = (index + 1) % rows.Count)
        {
            yield return Rest;
            // The next copy waits one row height below the current one, and comes into place as
            // the root rises.
            Place(rows[(index + 1) % rows.Count], 1);
            for (var passed = 0f; passed < 1; passed += Clock.Delta)
            {
                // With a height of 80 and half a second passed, the root is at 40, so the new
                // copy, at -80 within it, appears at -40.
                singleRowRoot!.LocalPosition = new Vector3(0, passed * RowHeight, 0);
                yield return null;
            }
            Destroy(singleRowRoot!.GetChild(0).GameObject);
            // The last child is the new copy, whether or not the old one has already left the
            // root. Copy and root go back to zero together, so the picture doesn't jump and
            // offsets don't add up over the rounds.
            singleRowRoot.GetChild(singleRowRoot.ChildCount - 1).LocalPosition = Vector3.zero;
            singleRowRoot.LocalPosition = Vector3.zero;
        }
    }

    /// <summary>
    /// The tribute row sets the step for all rows, so they need to be equally high.
    /// </summary>
    private float RowHeight => tributeRow!.GameObject.RectTransform.SizeDelta.y;

    /// <summary>
    /// The copy keeps the text of this moment. Numbers that come later reach the row in the list,
    /// and show here with its next copy.
    /// </summary>
    private void Place(Transform row, int below)
    {
        var copy = Instantiate(row.GameObject, singleRowRoot!);
        copy.Transform.LocalPosition = new Vector3(0, -below * RowHeight, 0);
        copy.Transform.LocalScale = Vector3.one;
    }

    private void Clear()
    {
        if (!this.Exists() || !singleRowRoot.Exists())
            return;
        // The loop counts the children again each time, so they must go at once and not at the end
        // of the frame.
        while (singleRowRoot.ChildCount > 0)
            DestroyNow(singleRowRoot.GetChild(0).GameObject);
        singleRowRoot.LocalPosition = Vector3.zero;
    }
}
