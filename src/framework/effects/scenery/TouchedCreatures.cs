/*
 * Plays sounds, animations and effects when a creature or the water is tapped, and holds back
 * further taps until the reaction is over. Pig, whale and jellyfish hand their button and a
 * sequence to React, which switches the button off. The sequence plays, waits its seconds and must
 * switch the button on again itself, or it stays dead. The splash has no button: its effect being
 * visible is what blocks the next tap.
 */
using System.Collections;

/// <summary>A pig that flies by and snorts when it is poked.</summary>
public class PigFX : TouchedScenery
{
    private const float Seconds = 1.65f;

    public string startState = "flyingPigs_idle1";
    public string hitState = "flyingPigs_hit1";
    public Animator? pigAnim;
    public BetterButton? pigButton;
    public string pigSFXA = "SFX_pigSnort01";
    public string pigSFXB = "SFX_pigSnort02";

    public void TouchPig() => React(pigButton, Snort());

    protected override void OnFirstStep() => AnimatorHelper.PlayAnimation(pigAnim, startState);

    private IEnumerator Snort()
    {
        PlayVaried(Chance.Value < 0.5f ? pigSFXA : pigSFXB);
        AnimatorHelper.PlayAnimation(pigAnim, hitState);
        yield return Seconds;
        SetInteractable(pigButton, true);
    }
}

/// <summary>A whale that sings.</summary>
public class WhaleFX : TouchedScenery
{
    private const float Seconds = 2.25f;

    public Selectable? whaleButton;

    [OptionalReference]
    public GameObject? whaleFX;
    public string whaleSong01 = "SFX_touchWhale";
    public string whaleSong02 = "SFX_touchWhale01";

    public void TouchWhale() => React(whaleButton, Sing());

    private IEnumerator Sing()
    {
        PlayVaried(Chance.Range(0, 2) == 1 ? whaleSong01 : whaleSong02);
        // The song plays with or without the effect, which is optional and stays visible as long
        // as the button is off.
        whaleFX.OrNull()?.SetActive(true);
        yield return Seconds;
        SetInteractable(whaleButton, true);
        whaleFX.OrNull()?.SetActive(false);
    }
}

/// <summary>Water that splashes.</summary>
public class SplashFX : Component
{
    private const float Seconds = 2;

    public GameObject? VFX;

    public void OnClickWater()
    {
        // A missing effect or one still showing ends the tap here. So a second tap within the two
        // seconds neither repeats the sound nor starts another Settle that would compete with the
        // first.
        if (VFX is not { ActiveSelf: false } || !VFX.Exists())
            return;
        VFX.SetActive(true);
        Jukebox.Inst.PlaySFX("SFX_waterSplash");
        UpdateMgr.Inst.StartSequence(GameObject, Settle());
    }

    private IEnumerator Settle()
    {
        yield return Seconds;
        // The effect may have been destroyed during the wait, so it is checked again. Hiding it is
        // what lets OnClickWater react once more.
        VFX.OrNull()?.SetActive(false);
    }
}

/// <summary>A jellyfish that stings.</summary>
public class JellyFishFX : TouchedScenery
{
    private const float Seconds = 1.25f;

    public Selectable? jellyButton;
    public Animator? jellyFishAnim;

    [OptionalReference]
    public Spawner? spawnFX01;

    [OptionalReference]
    public Spawner? spawnFX02;

    public void TouchJellyFish() => React(jellyButton, Zap());

    private IEnumerator Zap()
    {
        AnimatorHelper.PlayAnimation(jellyFishAnim, "jellyfish_hit");
        PlayVaried("SFX_zapJelly");
        spawnFX01.OrNull()?.Spawn();
        spawnFX02.OrNull()?.Spawn();
        yield return Seconds;
        SetInteractable(jellyButton, true);
    }
}
