/*
 * Turns one cell of the field into a hole, light beams, a portrait and animations, and handles
 * clicks on it. Init stores the cell and calls Settle, whose DoSettle coroutine waits until the
 * digging time is over and then draws the state that StateOf derives. A click that may dig goes
 * through Dig to the controller, and the success callback calls Settle again with a one-time
 * animation. The fields once, resting and diggingUntil carry this from call to call, so a refresh
 * during a dig doesn't cut it short.
 */
using System.Collections;
using System.Globalization;

/// <summary>A place of the field: sand, a hole that gets deeper, or gold. Light shines out where little is missing.</summary>
public class ClubCompetitionTileView : Component
{
    private const float SecondsOfDigging = 2, SecondsOfGold = 2;
    private const int MostGoldBursts = 10;

    public Animator? animator;
    public ParticleSystem? clickFx;
    public Transform? goldFxAnchor;
    public GameObject? goldFx;

    /// <summary>From the shallowest to the deepest.</summary>
    public GameObject[] holeStates = [];
    public BetterButton? button;
    public Transform? infoBubbleRoot;
    public GameObject? infoBubble;
    public GameObject? risingText;
    public GameObject? lightBeamSmall;
    public GameObject? lightBeamLarge;
    public UserPortraitUIController? lastDigger;
    public Label? goldCount;

    private ClubCompetitionCellModel? model;
    private CoroutineHandle? settling;
    private GameObject? _infoBubble;

    /// <summary>What is to be played once, before the tile rests again.</summary>
    private string? once;
    /// <summary>
    /// Name of the animation last settled in; an equal one is not played again, so refreshes don't
    /// restart the idle.
    /// </summary>
    private string resting = "";
    /// <summary>
    /// Measured in Clock.Time; 0 at first, so a tile that the player hasn't dug settles without
    /// waiting.
    /// </summary>
    private double diggingUntil;

    public enum TileState
    {
        None = 0,
        Empty = 1,
        PlayerDigging = 2,
        MemberDigging = 3,
        RewardCollected = 4,
    }

    public ClubCompetitionPlayfieldController? Playfield { get; set; }

    private static IClubCompetitionUIManager Competition => Services.Of<IClubCompetitionUIManager>();

    public void Init(ClubCompetitionCellModel cell)
    {
        model = cell;
        Settle(null);
    }

    public void SetTileInteractable(bool isInteractable) => button!.Interactable = isInteractable;

    public void PlayShowOnce() => animator!.Play("Show");

    public void CreateGoldBarFx(int goldbars)
    {
        var burst = Instantiate(goldFx!, goldFxAnchor!, false);
        var effect = burst.GetComponentInChildren<ParticleSystem>()!.Effect;
        // One cycle for two bars, kept from 1 to 10: 1 bar gives 1, 7 give 3, 50 give 10. The
        // first burst is the pattern, so the prefab needs one.
        effect.Bursts = [effect.Bursts[0] with { Cycles = Math.Clamp(goldbars / 2, 1, MostGoldBursts) }];
        Destroy(burst, SecondsOfGold);
    }

    /// <summary>Called by the animation.</summary>
    public void OnShovelHit() => clickFx!.Play();

    /// <summary>Wired to the tile. Nobody digs twice running at the same place.</summary>
    public void OnClickTile()
    {
        clickFx!.Play();
        // Without CanDig, sand and holes answer with the click effect alone; a bubble that is
        // still up blocks the next one.
        switch (StateOf(model))
        {
            case TileState.Empty when Playfield!.CanDig:
                Dig("PlayerShow", "PlayerCollectShow");
                break;
            case TileState.MemberDigging when Playfield!.CanDig:
                Dig("MemberTransition", "MemberCollectShow");
                break;
            case TileState.PlayerDigging when Playfield!.CanDig && !_infoBubble.Exists():
                animator!.Play("PlayerDeny");
                Say("cc_cannot_dig_again");
                break;
            case TileState.RewardCollected when !_infoBubble.Exists():
                Say("cc_cannot_dig_done", $"{model!.numGoldBarsToReward}");
                break;
        }
    }

    /// <summary>
    /// The order matters: a finished cell has been dug too, so collected is tested before the
    /// digging states.
    /// </summary>
    public static TileState StateOf(ClubCompetitionCellModel? cell) => cell == null ? TileState.None
        : cell.RewardCollected() ? TileState.RewardCollected
        : cell.Untouched() ? TileState.Empty
        : Competition.IsLastDigByCurPlayer(cell) ? TileState.PlayerDigging : TileState.MemberDigging;

    /// <summary>How deep the hole looks, from 0 to 2.</summary>
    public static int HoleIndexOf(ClubCompetitionCellModel cell) => cell.currentDigs <= 0 ? 0
        : cell.numDigsRequired <= 3 ? cell.currentDigs - 1
        : Math.Min(cell.currentDigs / (cell.numDigsRequired / 3), 2);

    private static string RestOf(TileState state) => state switch
    {
        TileState.PlayerDigging => "PlayerIdle",
        TileState.MemberDigging => "MemberIdle",
        TileState.RewardCollected => "CollectIdle",
        _ => "ShowIdle",
    };

    private void Dig(string show, string collectShow)
    {
        // Read before the request, because the refresh on success sets the model again before the
        // callback runs.
        var (cell, isFinal) = (model!, model!.IsFinalDig());
        diggingUntil = Clock.Time + SecondsOfDigging;
        // No rest state has this name, so the next settling leaves the loop.
        resting = "DigLoop";
        animator!.Play(resting);
        Playfield!.Dig(cell, () => Settle(isFinal ? collectShow : show));
    }

    private void Settle(string? show)
    {
        // A refresh passes null and so keeps an animation that still waits to be played.
        once = show ?? once;
        UpdateMgr.Inst.StartSequence(ref settling, GameObject, DoSettle());
    }

    /// <summary>However quickly the server answers, the shovel does its work first.</summary>
    private IEnumerator DoSettle()
    {
        while (Clock.Time < diggingUntil)
            yield return null;
        // Read only after the wait, so that data that came in meanwhile counts.
        var (cell, state) = (model!, StateOf(model));
        // With 10 digs required, 1 or 2 digs show hole 0, 3 to 5 hole 1, and 6 or more hole 2;
        // untouched sand shows none.
        for (var i = 0; i < holeStates.Length; i++)
            holeStates[i].SetActive(i == HoleIndexOf(cell) && state is TileState.PlayerDigging or TileState.MemberDigging or TileState.RewardCollected);
        var isOpen = state is TileState.PlayerDigging or TileState.MemberDigging;
        // With two digs left only the small beam shines, with one left both.
        lightBeamSmall!.SetActive(isOpen && cell.DigsLeft <= 2);
        lightBeamLarge!.SetActive(isOpen && cell.DigsLeft == 1);
        goldCount!.Text = cell.numGoldBarsToReward.ToString(CultureInfo.InvariantCulture);
        lastDigger!.GameObject.SetActive(state != TileState.Empty && !string.IsNullOrEmpty(cell.lastDigTuid));
        if (lastDigger.GameObject.ActiveSelf)
            lastDigger.SetPortraitByTuid(cell.lastDigTuid!, true);
        if (once != null)
            PlayOnce(cell);
        else if (resting != RestOf(state))
            animator!.Play(RestOf(state));
        (once, resting) = (null, RestOf(state));
    }

    /// <summary>
    /// Reached only after the player's own dig, so gold that another member digs out doesn't open
    /// the collect sequence.
    /// </summary>
    private void PlayOnce(ClubCompetitionCellModel cell)
    {
        animator!.Play(once!);
        if (cell.RewardCollected())
            Playfield!.ShowGoldBarsCollected(cell.numGoldBarsToReward);
        else
            Write(risingText!, "cc_keep_digging");
    }

    private void Say(string text, params string[] values) => _infoBubble = Write(infoBubble!, text, values);

    private GameObject Write(GameObject template, string text, params string[] values)
    {
        const float secondsToRead = 2;
        var words = Instantiate(template, infoBubbleRoot!, false);
        words.GetComponentInChildren<Label>()!.Text = Text.Inst.TranslateIfContains(text, values);
        Destroy(words, secondsToRead);
        return words;
    }
}
