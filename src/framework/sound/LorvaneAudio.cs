/*
 * Maps moments of the game to cue names and hands them to the current jukebox. Nearly all methods
 * go straight to Play, which does nothing while there is no jukebox; the surprised sound takes a
 * detour through a sequence on UpdateMgr. Some pick among several cues by chance, one by turns.
 * The first living instance holds Inst until it is destroyed.
 */
using System.Collections;

/// <summary>The sounds of the game's moments, by what happens; animations and scenes call them as well.</summary>
public class LorvaneAudio : Component
{
    /// <summary>
    /// Static, so the turns go on from one instance to the next.
    /// </summary>
    private static int mokuBarOrderCompleteSFXIdx;

    public static LorvaneAudio? Inst { get; protected set; }

    /// <summary>The first two are about equally likely, the third is rare.</summary>
    public static string AssignRandomBetweenThreeStrings(string a, string b, string c) => Chance.Value switch
    {
        > 0.9f => c,
        > 0.45f => b,
        _ => a,
    };

    public void PlaySFXMiniMokuSurprisedRandom() => UpdateMgr.Inst.StartSequence(DoPlaySFXMiniMokuSurprisedRandom());

    /// <summary>
    /// A draw of 0.3 gives the first name, 0.6 the second and 0.95 the third.
    /// </summary>
    public void PlaySFXMiniMokuSaved() => Play(AssignRandomBetweenThreeStrings("mini_happy_01", "mini_happy_02", "mini_flying_01"));

    public void PlaySFXMiniMokuFail() => Play(Chance.Value < 0.5f ? "mini_scared_01" : "mini_scared_02");

    public void PlaySFXIncrementEventCounter() => Play("magic_burst");

    public void PlaySFXMiniMokuWooHoo() => Play("sfx_wooHoo");

    /// <summary>
    /// The factor counts twice, so the pitch climbs faster than it does: 1 gives 0.75, 2 gives 1.6.
    /// </summary>
    public void PlaySFXIncrementStart(float pitchFactor) => Play("SFX_bongo_end", (pitchFactor / 20 + 0.7f) * pitchFactor);

    public void PlaySFXLeafBurst() => Play("sfx_leafburst");

    public void PlaySFXPrizeMatchWin() => Play("sfx_tShrine_win_normal");

    public void PlaySFXPrizeMatchJackpot() => Play("sfx_tShrine_win_jackpot");

    public void PlaySFXUpgrade() => Play("SFX_perkUpgrade");

    public void PlaySFXPowerUpGeneral() => Play("SFX_powerUpGeneral");

    public void PlaySFXCheck() => Play("SFX_perkUpStinger");

    public void PlaySFXConchCall() => Play("sfx_conch");

    public void PlaySFXBongo() => Play("SFX_bongo");

    public void PlaySFXdogBarkFast() => Play("SFX_dogBarkFast");

    public void PlaySFXdogBarkSlow() => Play("SFX_dogBarkSlow");

    public void PlaySFXmagicExplosion() => Play("SFX_magicExplosion");

    public void PlaySFXminiHappy01() => Play("mini_happy_01");

    public void PlaySFXminiHappy02() => Play("mini_happy_02");

    /// <summary>Two sounds by turns.</summary>
    public void PlaySFXMokuBarOrderComplete()
    {
        Play(mokuBarOrderCompleteSFXIdx == 0 ? "mini_happy_01" : "mini_happy_02");
        // Goes 0, 1, 0, and so on; the index is moved after the cue was chosen, so the first call
        // plays mini_happy_01.
        mokuBarOrderCompleteSFXIdx = mokuBarOrderCompleteSFXIdx > 0 ? 0 : mokuBarOrderCompleteSFXIdx + 1;
    }

    public void PlaySFXchestOpen() => Play("SFX_chestOpen");

    public void PlaySFXchestClose() => Play("SFX_chestClose");

    public void PlaySFXperfectGame() => Play("SFX_perfectGame");

    /// <summary>
    /// A later instance leaves a living one in place; OrNull lets it take over from a destroyed
    /// one.
    /// </summary>
    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    protected override void OnDestroyed()
    {
        // Only the holder clears the field, or a surplus instance would take the real one away.
        if (Inst == this)
            Inst = null;
    }

    private static void Play(string cue, float pitch = 1) => Jukebox.InstNoCreate?.PlaySFX(cue, pitch);

    private static IEnumerator DoPlaySFXMiniMokuSurprisedRandom()
    {
        yield return 0.2f;
        // The name is drawn when the sequence resumes, not when the sound was asked for.
        Play(AssignRandomBetweenThreeStrings("mini_surprised_01", "mini_danger_01", "mini_danger_02"));
    }
}
