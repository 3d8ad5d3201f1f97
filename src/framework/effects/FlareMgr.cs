using System.Collections;

/// <summary>Dims and brightens all lens flares of the scene together. They begin dark.</summary>
public class FlareMgr : Component
{
    private const float AtOnce = 0.0001f;

    private readonly List<LensFlareFX> mFlares = [];
    private int mDisableRefCount = 1;

    public static FlareMgr? Inst { get; protected set; }

    public void RegisterFlare(LensFlareFX flare) => mFlares.Add(flare);

    public void UnregisterFlare(LensFlareFX flare) => mFlares.Remove(flare);

    public void SetBrightness(float brightnessMultiplier) => mFlares.ForEach(flare => flare.Set(brightnessMultiplier));

    public void FadeToBrightness(float brightnessMultiplier, float fadeSeconds)
    {
        if (fadeSeconds < AtOnce)
            SetBrightness(brightnessMultiplier);
        else
            foreach (var flare in mFlares)
                UpdateMgr.Inst.StartSequence(GameObject, Fade(flare, brightnessMultiplier, fadeSeconds));
    }

    /// <summary>Counted: whoever switches the flares off must let them on again.</summary>
    public void Enable(bool enable, float fadeSeconds)
    {
        var before = mDisableRefCount;
        mDisableRefCount += enable ? -1 : 1;
        if (enable ? before == 1 : before == 0)
            FadeToBrightness(enable ? 1 : 0, fadeSeconds);
    }

    protected override void OnCreated() => Inst = this;

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>Adds to the brightness, so that other changes to it stay.</summary>
    private static IEnumerator Fade(LensFlareFX flare, float multiplier, float seconds)
    {
        if (multiplier > 0)
            flare.IsLit = true;
        var amount = flare.FullBrightness * multiplier - flare.Brightness;
        var added = 0f;
        for (var passed = 0f; passed < seconds; passed += RealTime.DeltaTime)
        {
            var part = amount * passed / seconds;
            flare.Brightness += part - added;
            added = part;
            yield return null;
            if (!flare.Exists())
                yield break;
        }
        flare.Brightness += amount - added;
        if (multiplier <= 0)
            flare.IsLit = false;
    }
}

/// <summary>One flare: a glow as bright as its picture was coloured, times what the manager says.</summary>
public class LensFlareFX : Component
{
    private SpriteRenderer? glow;
    private bool registered;

    public float FullBrightness { get; private set; }

    public float Brightness
    {
        get => glow.OrNull()?.Color.a ?? 0;
        set => glow.OrNull()?.Color = glow!.Color.WithAlpha(value);
    }

    public bool IsLit
    {
        set => glow.OrNull()?.Enabled = value;
    }

    public void Set(float multiplier)
    {
        Brightness = FullBrightness * multiplier;
        IsLit = multiplier > 0;
    }

    protected override void OnCreated()
    {
        glow = GetComponent<SpriteRenderer>();
        FullBrightness = Brightness;
        Set(0);
    }

    protected override void OnFirstStep() => Register();

    protected override void OnDisabled() => Register();

    protected override void OnDestroyed() => FlareMgr.Inst.OrNull()?.UnregisterFlare(this);

    private void Register()
    {
        if (registered || !FlareMgr.Inst.Exists())
            return;
        registered = true;
        FlareMgr.Inst.RegisterFlare(this);
    }
}
