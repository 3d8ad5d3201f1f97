/*
 * Plays the end of the celebration, from the click on the button to Hide. OnCollectClick locks the
 * button and starts DoFlyRewardsAndHide, which goes through rewardObjects in their order and gives
 * each reward three sequences that run side by side: one moves it, one shrinks its parent and one
 * lands it. Since DoLand destroys a reward that the other two may still be moving, they check that
 * it exists in each frame.
 */
using System.Collections;

/// <summary>The way of the rewards into the button.</summary>
public abstract partial class BaseRewardCollectionCelebrationView
{
    private const float animDuration = 1.75f;
    private const float celebrationEndPauseForCoins = 2.25f;
    private const float celebrationEndPauseDefault = 0.15f;
    private const float LandingDelay = 0.5f;
    private const float EffectSeconds = 0.5f;

    private static readonly float[] randomAnimPauseTimes = [0, 0.1f, 0.15f, 0.175f];
    private static readonly float[] randomAnimSpeeds = [3, 4, 5];
    private static readonly float[] randomScaleSpeeds = [1, 2, 3];
    private static readonly Vector3 Gone = Vector3.one * 0.01f;

    public virtual void OnCollectClick()
    {
        var button = exitButton!.GetComponent<BetterButton>()!;
        // The button serves as the lock against a second click, which would start the flight
        // twice; Clear opens it again for the next show.
        if (!button.Interactable)
            return;
        button.Interactable = false;
        if (plusObjForMultipliedRewards.Exists())
            Destroy(plusObjForMultipliedRewards, EffectSeconds);
        Run(DoFlyRewardsAndHide());
    }

    /// <summary>
    /// Relies on an upper bound that is itself not drawn, since from.Length would lie outside the
    /// array.
    /// </summary>
    private static float Draw(float[] from) => from[Chance.Range(0, from.Length)];

    private void Run(IEnumerator routine) => UpdateMgr.Inst.StartSequence(GameObject, routine);

    private IEnumerator DoFlyRewardsAndHide()
    {
        foreach (var reward in rewardObjects)
        {
            Run(DoApproach(reward, randomAnimSpeeds,
                share => reward.Transform.Position = Vector3.Lerp(reward.Transform.Position, collectButtonRoot!.Transform.Position, share)));
            // Shrinks the parent, which is the cell, while the sequence above moves the picture
            // inside it.
            Run(DoApproach(reward, randomScaleSpeeds,
                share => reward.Transform.Parent!.LocalScale = Vector3.Lerp(reward.Transform.Parent.LocalScale, Gone, share)));
            Run(DoLand(reward));
            Jukebox.InstNoCreate?.PlaySFX("SFX_streakMeter1");
            // Staggers the starts by 0 to 0.175 seconds, so with a draw of 0 two rewards set off
            // together.
            yield return Draw(randomAnimPauseTimes);
        }
        // The last reward has only just started; this wait is as long as the one in DoLand and
        // lets it arrive before the button goes.
        yield return LandingDelay;
        exitButton.OrNull()?.SetActive(false);
        if (hasCoinReward)
        {
            // No callback tells when the coins have arrived, so the fixed pause below must be long
            // enough for their flight.
            flyOver.OrNull()?.Fly(tokenObject!.Transform, tokenText, withAnim: true, prefabOverride: null, updateVexoHud: false,
                isEffectForPrizeMatch: false, parent: null, finishedCallback: null, animCompleteCallback: null);
            yield return celebrationEndPauseForCoins;
        }
        else
            yield return celebrationEndPauseDefault;
        Hide();
    }

    /// <summary>Goes a growing share of the way that is left in each frame, and so slows down as it arrives.</summary>
    private static IEnumerator DoApproach(GameObject reward, float[] speeds, Action<float> approach)
    {
        // The speed is drawn anew in each frame. At an average of 4 the share reaches 1 after 1.75
        // / 4, about 0.44 seconds, just before DoLand removes the reward at 0.5; beyond 1 it is
        // clamped and the reward rests on its goal.
        for (var share = 0f; share < animDuration; share += Clock.Delta / animDuration * Draw(speeds))
        {
            if (!reward.Exists())
                yield break;
            approach(MathUtil.Clamp01(share));
            yield return null;
        }
        if (reward.Exists())
            approach(1);
    }

    private IEnumerator DoLand(GameObject reward)
    {
        yield return LandingDelay;
        AnimatorHelper.PlayAnimation(exitButton.OrNull()?.GetComponent<Animator>(), "OnClicked");
        Destroy(Instantiate(particleFx!, collectButtonRoot!.Transform), EffectSeconds);
        if (!reward.Exists())
            yield break;
        reward.Transform.Parent!.LocalScale = Vector3.zero;
        Destroy(reward);
    }
}
