/*
 * Shows a ring that gains a part for a card that found no cell and, once full, has a cell of the
 * same bingo card stamped. The points live with the progression controller; the view keeps only
 * the number of parts. InitializeBingoFreeDaubMeter has to run first, as the other methods measure
 * the points against that number. PlayMeterFillAnim then runs the fill as a sequence, which marks
 * the new point as shown, pays out a full meter and calls back.
 */
using System.Collections;

/// <summary>Fills with every level whose last card found no new cell. Full, it gives a stamp.</summary>
public class BingoFreeDaubMeterView : Component
{
    private const float FillStart = 0.1f;
    private const float FullTurn = 360;

    public Animator? anim;

    /// <summary>Lines between the parts of the ring, as many as it can have.</summary>
    public Transform[] bingoFreeDaubSegments = [];
    public Image? freeDaubMeterFillImage;

    /// <summary>Cards that found no cell fly to it, and its stamps come from it.</summary>
    public Transform? freeDaubMeterStampLocator;

    private int totalMeterSegments = 1;

    public void InitializeBingoFreeDaubMeter(IBaseBingoProgressionController progression, int pointsNeededForFreeDaub, int bingoCardIndex)
    {
        // At least 1, so that the divisions by it hold, and at most the number of lines in the
        // ring. With 12 lines and 5 points needed, 5 lines show, 72 degrees apart. The ring needs
        // at least one line, because Math.Clamp throws when its upper limit is below its lower
        // one.
        totalMeterSegments = Math.Clamp(pointsNeededForFreeDaub, 1, bingoFreeDaubSegments.Length);
        for (var i = 0; i < bingoFreeDaubSegments.Length; i++)
        {
            bingoFreeDaubSegments[i].GameObject.SetActive(i < totalMeterSegments);
            bingoFreeDaubSegments[i].LocalEulerAngles = new Vector3(0, 0, i * FullTurn / totalMeterSegments);
        }
        // The newest point is seen when its card has arrived.
        var points = progression.LoadBingoFreeDaubMeterData(bingoCardIndex) - (progression.ShouldPlayPendingMeterFillAnimation(bingoCardIndex) ? 1 : 0);
        // With 3 points of 5 and the last one pending, the ring starts at 0.4, and DoFill later
        // takes it to 0.6.
        freeDaubMeterFillImage!.FillAmount = (float)points / totalMeterSegments;
    }

    /// <summary>
    /// A full meter counts even when its last point has been shown, because its stamp is still
    /// owed; DoFill empties it after paying.
    /// </summary>
    public bool HasMoreToShow(IBaseBingoProgressionController progression, int bingoCardIndex) =>
        progression.ShouldPlayPendingMeterFillAnimation(bingoCardIndex) || progression.LoadBingoFreeDaubMeterData(bingoCardIndex) >= totalMeterSegments;

    public void PlayMeterFillAnim(IBaseBingoProgressionController progression, Action<int>? onMeterFillComplete, int bingoCardIndex) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoFill(progression, onMeterFillComplete, bingoCardIndex));

    /// <summary>
    /// The arms are tried in order: 0.95 gives the third star, 0.6 the second, and exactly 0.5
    /// still the first.
    /// </summary>
    private static void PlayMeterFillSFX(float fill) => Jukebox.Inst.PlaySFX(fill switch { > 0.9f => "SFX_star3", > 0.5f => "SFX_star2", _ => "SFX_star1" }, 1);

    private IEnumerator DoFill(IBaseBingoProgressionController progression, Action<int>? onMeterFillComplete, int bingoCardIndex)
    {
        yield return FillStart;
        AnimatorHelper.PlayAnimation(anim, "bingo_bonus_meter_fill");
        // Starts from what the ring shows now, so the fill goes on without a jump from where the
        // setup left it.
        var (start, end) = (freeDaubMeterFillImage!.FillAmount, (float)progression.LoadBingoFreeDaubMeterData(bingoCardIndex) / totalMeterSegments);
        PlayMeterFillSFX(end);
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            freeDaubMeterFillImage.FillAmount = MathUtil.Lerp(start, end, time);
            yield return null;
        }
        // The last step of the loop can stop short of the goal, so the exact value is set here.
        freeDaubMeterFillImage.FillAmount = end;
        progression.MarkPendingMeterFillAnimationFinished(bingoCardIndex);
        if (end >= 1)
        {
            AnimatorHelper.PlayAnimation(anim, "bingo_bonus_meter_bonus");
            Jukebox.Inst.PlaySFX("SFX_magicExplosion", 1);
            // The stamp comes before the reset, and the list item is refreshed after both, so that
            // it is drawn from the new state.
            progression.DaubMostFilledBingoSpot(bingoCardIndex);
            progression.ResetBingoFreeDaubMeterData(bingoCardIndex);
            progression.RefreshBingoCellListItemViewByIndex(true, bingoCardIndex);
            yield return FillStart;
        }
        onMeterFillComplete?.Invoke(bingoCardIndex);
    }
}
