/*
 * Draws the meter of the day's films on the free coins panel. Show sets the bar, the steps and the
 * prize picture at once, while DoMove plays the advance of a single film. Both read
 * GamificationMeter.AdsConsumed when they are called and store nothing, so DoMove has to run after
 * the film was counted. FreeCoinsAdController waits for DoMove before it pays.
 */
using System.Collections;

namespace Ads;

/// <summary>The way of the day's films: a step for each, and the prize behind the last.</summary>
public sealed class AdViewMeterGroupView : Component
{
    private const float PROGRESSBAR_ANIMATION_DURATION = 1.5f, TimeToLook = 1.5f;

    public GameObject? adMeterPanel;
    public Image? meter;

    /// <summary>As many as the longest way has.</summary>
    public Animator[] steps = [];
    public GameObject? imageTokenchest;
    public GameObject? imageFreePlay;
    public GameObject? imageWild;

    /// <summary>As it stands today; nothing where the player isn't on it.</summary>
    public void Show(GamificationMeter? way)
    {
        adMeterPanel!.SetActive(way != null);
        if (way == null)
            return;
        imageTokenchest!.SetActive(way.FinalRewardType == GamificationMeter.Coins);
        imageFreePlay!.SetActive(way.FinalRewardType == GamificationMeter.FreePlay);
        imageWild!.SetActive(way.FinalRewardType == GamificationMeter.Wild);
        meter!.FillAmount = PartOf(way, GamificationMeter.AdsConsumed);
        for (var i = 0; i < steps.Length; i++)
        {
            steps[i].GameObject.SetActive(i < way.AdsAllowedWithinFlow);
            var place = (RectTransform)steps[i].Transform;
            // A step stands where the bar ends once its film is seen: on a way of 5, step 0 lies
            // at 0.2 and step 4 at 1.
            place.AnchorMin = place.AnchorMax = new(PartOf(way, i + 1), 0.5f);
            if (steps[i].GameObject.ActiveInHierarchy)
                steps[i].Play(i < GamificationMeter.AdsConsumed ? "Done" : "Idle");
        }
    }

    /// <summary>Takes the step that was just earned.</summary>
    public IEnumerator DoMove(GamificationMeter way)
    {
        if (!GameObject.ActiveInHierarchy)
            yield break;
        var seen = GamificationMeter.AdsConsumed;
        // With 3 of 5 films seen, the bar runs from 0.4 to 0.6.
        var (from, to) = (PartOf(way, seen - 1), PartOf(way, seen));
        Jukebox.InstNoCreate?.PlaySFX("SFX_streakMeter1");
        for (var time = 0f; time < PROGRESSBAR_ANIMATION_DURATION && this.Exists(); time += Clock.Delta)
        {
            meter!.FillAmount = from + (to - from) * time / PROGRESSBAR_ANIMATION_DURATION;
            yield return null;
        }
        if (!this.Exists())
            yield break;
        meter!.FillAmount = to;
        // A way longer than the array still moves the bar, but has no animator for the step.
        if (seen <= steps.Length)
            steps[seen - 1].Play("Reached");
        yield return TimeToLook;
    }

    /// <summary>
    /// Max keeps a way of 0 films from dividing by zero, and a count beyond the length stays at 1.
    /// </summary>
    private static float PartOf(GamificationMeter way, int seen) => Math.Clamp((float)seen / Math.Max(way.AdsAllowedWithinFlow, 1), 0, 1);
}
