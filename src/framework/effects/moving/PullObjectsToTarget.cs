/*
 * Sends a row of objects into a target and closes with a pause, a sound and a callback.
 * StartAnimationSequence stores its arguments in fields and starts PullAll, which launches Fly,
 * Shrink and Arrive side by side for an object, then waits a little before the next. PullAll does
 * not wait for these three to end. They read the target and the splash from the fields while
 * running, so a new start also redirects objects still on their way.
 */
using System.Collections;

/// <summary>Draws objects one after the other into a target, where each makes a splash, and ends with coins that fly if there are any.</summary>
public class PullObjectsToTarget : Component
{
    private const float ParticleSeconds = 0.5f;
    private const float MusicFade = 1.2f;

    private static readonly Vector3 Gone = new(0.01f, 0.01f, 0.01f);

    [OptionalReference]
    public GameObject? _particleFx;

    [OptionalReference]
    public TokenFlyOver? _tokenFlyOver;

    /// <summary>The button that the target belongs to.</summary>
    [OptionalReference]
    public GameObject? buttonGO;

    [OptionalReference]
    public GameObject? targetGO;

    /// <summary>The button's state when something arrives.</summary>
    public string flyToButtonClickAnimKey = "";
    public string endSequenceSfxKey = "";
    public string flySfxKey = "SFX_streakMeter1";
    public bool destroyObjects;
    public bool playSfx = true;
    public bool doTokenFlyOver;
    public float flyDuration = 1.75f;
    public float scaleDuration = 1.75f;

    /// <summary>From an object's start to its arrival.</summary>
    public float postSequenceDelay = 0.5f;
    public float celebrationEndPauseForCoins = 2.25f;
    public float celebrationEndPauseDefault = 0.15f;
    public float[] randomAnimPauseTimes = [0, 0.1f, 0.15f, 0.175f];
    public float[] randomAnimSpeeds = [3, 4, 5];
    public float[] randomScaleSpeeds = [1, 2, 3];

    private IEnumerable<GameObject?> _objectsToPull = [];

    public void StartAnimationSequence(IEnumerable<GameObject?> objectsToPull, GameObject? target, Action? callback = null, GameObject? particleFx = null,
        TokenFlyOver? tokenFlyOver = null)
    {
        // The callback is not called on this way out.
        if (!target.Exists())
        {
            HOKU.Error("PullObjectsToTarget.StartAnimationSequence() - target GameObject cannot be null.", HOKU.Topic.MISC);
            return;
        }
        (_objectsToPull, targetGO, _particleFx, _tokenFlyOver) = (objectsToPull, target, particleFx, tokenFlyOver);
        UpdateMgr.Inst.StartSequence(GameObject, PullAll(callback));
    }

    /// <summary>
    /// An empty list gives 1: a pause of one second, or a speed that changes nothing.
    /// </summary>
    private static float Any(float[] values) => values.Length == 0 ? 1 : values[Chance.Range(0, values.Length)];

    private IEnumerator PullAll(Action? callback)
    {
        var layout = GetComponent<LayoutGroup>();
        // An active layout group could put the objects back in their places while they fly; it is
        // enabled again at the end.
        layout?.Enabled = false;
        foreach (var pulled in _objectsToPull)
        {
            if (!pulled.Exists())
                continue;
            pulled.GetComponent<LayoutElement>()?.Enabled = false;
            UpdateMgr.Inst.StartSequence(pulled, Fly(pulled));
            UpdateMgr.Inst.StartSequence(pulled, Shrink(pulled));
            UpdateMgr.Inst.StartSequence(pulled, Arrive(pulled));
            Jukebox.Inst.PlaySFX(flySfxKey);
            yield return Any(randomAnimPauseTimes);
        }
        buttonGO.OrNull()?.SetActive(false);
        if (doTokenFlyOver && _tokenFlyOver.Exists() && VexoHud.Inst.OrNull()?.coinImg is { } coin && coin.Exists())
        {
            // No callback is passed to the coins, so the pause below has to be long enough to
            // cover their flight.
            _tokenFlyOver.Fly(coin.Transform, null, true, null, true, false, null, null, null);
            yield return celebrationEndPauseForCoins;
        }
        else
        {
            yield return celebrationEndPauseDefault;
        }
        if (playSfx && endSequenceSfxKey.Length > 0)
            Jukebox.Inst.PlayMusic(endSequenceSfxKey, MusicFade);
        layout.OrNull()?.Enabled = true;
        // Timed by the pauses alone: with the default values and no coins it comes 0.15 to 0.325
        // seconds after the last departure, while an arrival takes 0.5.
        callback?.Invoke();
    }

    /// <summary>Each frame it goes a growing part of what is left of its way.</summary>
    private IEnumerator Fly(GameObject pulled)
    {
        // The part runs up to flyDuration, not to 1, and grows by the drawn speed over flyDuration
        // a second. With 1.75 and a mean speed of 4 it passes 1 after about 0.44 seconds and ends
        // the loop after about 0.77, so flyDuration is not the length in seconds.
        for (var part = 0f; part < flyDuration; part += Clock.Delta / flyDuration * Any(randomAnimSpeeds))
        {
            if (!pulled.Exists() || !targetGO.Exists())
                yield break;
            pulled.Transform.Position = Vector3.Lerp(pulled.Transform.Position, targetGO.Transform.Position, part);
            yield return null;
        }
        if (!pulled.Exists() || !targetGO.Exists())
            yield break;
        // Puts the object exactly on the target, whatever part the last frame had reached.
        pulled.Transform.Position = targetGO.Transform.Position;
        yield return null;
    }

    private IEnumerator Shrink(GameObject pulled)
    {
        // Counts like Fly but with its own speeds: at a mean of 2 the loop takes about 1.5
        // seconds. It also ends when Arrive has destroyed the object.
        for (var part = 0f; part < scaleDuration && pulled.Exists(); part += Clock.Delta / scaleDuration * Any(randomScaleSpeeds))
        {
            pulled.Transform.LocalScale = Vector3.Lerp(pulled.Transform.LocalScale, Gone, part);
            yield return null;
        }
        if (pulled.Exists())
            pulled.Transform.LocalScale = Gone;
    }

    private IEnumerator Arrive(GameObject pulled)
    {
        // A fixed wait, not a signal from Fly. Whoever changes flyDuration or the speeds has to
        // adjust postSequenceDelay too, or the splash will not match the arrival.
        yield return postSequenceDelay;
        if (buttonGO.Exists())
            AnimatorHelper.PlayAnimation(buttonGO.GetComponent<Animator>(), flyToButtonClickAnimKey);
        if (_particleFx.Exists() && targetGO.Exists())
            Destroy(Instantiate(_particleFx, targetGO.Transform), ParticleSeconds);
        if (destroyObjects && pulled.Exists())
            Destroy(pulled);
    }
}
