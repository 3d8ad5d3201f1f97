/*
 * Draws the meter as a bar whose width moves between fixed steps. Enabling it or calling
 * UpdateRewardMeter refreshes the numbers, works out a start and an end, and runs DoFill;
 * PlayResetMeter runs DoReset, which moves the bar back to nothing. Both share the movement handle
 * and the static cachedEndMeterPoints, which outlives the screen.
 */
using System.Collections;

/// <summary>Fills a part for each newcomer, from where it stood when the player last looked.</summary>
public class FriendReferralRewardMeterView : Component
{
    private const float Delay = 0.1f;

    private static int cachedEndMeterPoints;

    static FriendReferralRewardMeterView() => Locator.AddReset(static () => cachedEndMeterPoints = 0);

    /// <summary>The width of the filling for so many full parts; the first is for none.</summary>
    public float[] rewardMeterSegmentWidths = [];
    public Image? rewardMeterFillImage;

    public Animator? anim;

    private CoroutineHandle? movement;

    private static IFriendReferralProgressionController Progression => Locator.Inst.GetRequiredService<IFriendReferralProgressionController>();

    private static IFriendReferralManager Manager => Locator.Inst.GetRequiredService<IFriendReferralManager>();

    /// <summary>
    /// 6 widths make 5 parts. It must be above 0, being a divisor, and equal the length of the
    /// reward track for DoFill to notice a full meter.
    /// </summary>
    private int Segments => rewardMeterSegmentWidths.Length - 1;

    public void UpdateRewardMeter(Action? callback) => Manager.UpdateSelfData(() =>
    {
        if (!this.Exists() || Manager.GetCachedSelfData() is not { } data)
            return;
        var claimed = (data.totalReferred - data.giftsUnclaimed) % Segments;
        var end = Math.Min(claimed + data.giftsUnclaimed, Segments);
        // The start is where the last filling ended, but not below the taken gifts nor above the
        // end. With 5 parts, 1 taken, 2 waiting and 2 remembered, it fills from 2 to 3; a
        // remembered 5 would start at 3.
        UpdateMgr.Inst.StartSequence(ref movement, GameObject, DoFill(Math.Min(Math.Max(cachedEndMeterPoints, claimed), end), end, data.totalReferred, callback));
    });

    public void PlayResetMeter(Action? callback)
    {
        cachedEndMeterPoints = 0;
        UpdateMgr.Inst.StartSequence(ref movement, GameObject, DoReset());

        IEnumerator DoReset()
        {
            yield return DoMove(rewardMeterFillImage!.RectTransform.SizeDelta.x, 0);
            callback?.Invoke();
        }
    }

    protected override void OnEnabled() => UpdateRewardMeter(null);

    private IEnumerator DoFill(int start, int end, int totalReferred, Action? callback)
    {
        yield return Delay;
        yield return new RunAfterCurrentCoroutine(_ => callback?.Invoke());
        anim!.Play("meter_fill");
        // Stored before the movement, so a filling cut short counts as seen.
        cachedEndMeterPoints = end;
        // With 5 parts, an end of 5 gives SFX_star3, 3 gives 0.6 and so SFX_star2, and 2 gives 0.4
        // and so SFX_star1.
        Jukebox.InstNoCreate?.PlaySFX(((float)end / Segments) switch { > 0.9f => "SFX_star3", > 0.5f => "SFX_star2", _ => "SFX_star1" });
        yield return DoMove(rewardMeterSegmentWidths[start], rewardMeterSegmentWidths[end]);
        if (Progression.GetMeterPoints() == Segments)
        {
            Jukebox.InstNoCreate?.PlaySFX("SFX_magicExplosion");
            yield return Delay;
        }
        Locator.Inst.GetRequiredService<IFriendReferralAnalytics>().SendMeterFilled(Progression.GetMeterPoints(), Progression.GetCurrentRewardTier(), totalReferred);
    }

    private IEnumerator DoMove(float from, float to)
    {
        var fill = rewardMeterFillImage!.RectTransform;
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            fill.SizeDelta = fill.SizeDelta with { x = from + (to - from) * time };
            yield return null;
        }
        // The loop stops short of the goal, so the last step sets it exactly.
        fill.SizeDelta = fill.SizeDelta with { x = to };
    }
}
