using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// Switches its object off while no camera sees it. It looks every few frames, and less often the farther away it is, or is driven by a
/// <see cref="DisableWhenOffscreenLinearizer"/> above it.
/// </summary>
public partial class DisableWhenOffscreen : Component
{
    public const int DisabledUpdateIntervalValue = int.MinValue;

    private static int numStarted;

    [OptionalReference]
    public Camera? owningCamera;

    /// <summary>Frames between two looks; 0 for none.</summary>
    public int maxDelayInterval = 6;

    /// <summary>Frames more for what is hidden and far away.</summary>
    public int extraDelayInterval;
    public float extraDelayDistance = 6000;

    /// <summary>Keeps the object itself active and switches only the parts named here.</summary>
    public bool NotToDisableGameObject;
    public bool DisableRayCasters;

    [OptionalReference]
    public BetterGraphicRaycaster? RootCaster;
    public BetterGraphicRaycaster[] relatedCasters = [];
    public bool DisableCanvases;

    [OptionalReference]
    public Canvas? rootCanvas;
    public Canvas[] relatedCanvases = [];
    public bool DisableAnimators;
    public Animator[] relatedAnimators = [];
    public bool DisableRelatedGameObjects;
    public GameObject[] relatedGameObjects = [];

    /// <summary>The row of a linearizer that it joins.</summary>
    public int linearizerLayerId;

    private bool wasVisible;
    private bool started;

    public bool visible
    {
        get => wasVisible;
        private set
        {
            if (wasVisible == value)
                return;
            wasVisible = value;
            Switch(value);
        }
    }

    private static float SmoothedFrame => MathF.Max(Clock.SmoothDelta, 1f / (Clock.TargetFrameRate > 0 ? Clock.TargetFrameRate : 60));

    /// <summary>For objects that are built while they are inactive.</summary>
    public void ManualStart() => StartInternal(true);

    /// <summary>Looks once, now.</summary>
    public void ManualUpdate(out bool visible)
    {
        Look();
        visible = wasVisible;
    }

    public void DisableUpdates() => maxDelayInterval = DisabledUpdateIntervalValue;

    protected override void OnFirstStep() => StartInternal(false);

    protected override void OnDestroyed()
    {
        if (started)
            numStarted--;
    }

    private void StartInternal(bool isManual)
    {
        if (started)
        {
            if (isManual)
                wasVisible = IsShownNow();
            return;
        }
        try
        {
            if (!owningCamera.Exists())
                FindCamera();
            rootCanvas = rootCanvas.OrNull() ?? GetComponent<Canvas>();
            RootCaster = RootCaster.OrNull() ?? GetComponent<BetterGraphicRaycaster>();
            wasVisible = IsShownNow();
            DisableWhenOffscreenLinearizer.TryRegister(this);
            if (maxDelayInterval != DisabledUpdateIntervalValue)
                UpdateMgr.Inst.StartSequence(GameObject, DoUpdate(), runWhileInactive: true);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
        started = true;
        numStarted++;
    }

    private bool IsShownNow() => NotToDisableGameObject && rootCanvas.Exists() || GameObject.ActiveSelf;

    private void FindCamera() => owningCamera = SceneHelper.GetMainCamera(GameObject.Layer, false);

    private IEnumerator DoUpdate()
    {
        if (maxDelayInterval == 0)
            yield break;
        // Spreads the first looks of many objects over several frames.
        float frames = numStarted % maxDelayInterval + 1;
        while (frames > 0)
        {
            var wait = frames * SmoothedFrame;
            yield return wait;
            while (!Enabled || Transform.Parent is { GameObject.ActiveInHierarchy: false })
                yield return wait;
            Look();
            frames = maxDelayInterval;
            if (extraDelayInterval >= 1)
                frames += Chance.Value + Maths.Clamp01(DistanceFromView() / extraDelayDistance) * extraDelayInterval;
        }
    }

    private void Look()
    {
        if (owningCamera.Exists())
            visible = owningCamera.Sees(bounds);
        else
            FindCamera();
    }

    private float DistanceFromView()
    {
        if (wasVisible || !owningCamera.Exists())
            return 0;
        var center = useRectTransformOnly && !useCustomCenter && boundsRect.Exists() ? boundsRect.Position : CenterPoint;
        return ((Vector2)owningCamera.Transform.InverseTransformPoint(center)).magnitude;
    }

    private void Switch(bool on)
    {
        if (!NotToDisableGameObject)
            GameObject.SetActive(on);
        if (DisableRelatedGameObjects)
            Each(relatedGameObjects, related => related.SetActive(on));
        if (DisableRayCasters)
            Each([RootCaster, .. relatedCasters], caster => caster.Enabled = on);
        if (DisableCanvases)
            Each([rootCanvas, .. relatedCanvases], canvas => canvas.Enabled = on);
        if (DisableAnimators)
            Each(relatedAnimators, animator => animator.Enabled = on);
    }

    private static void Each<T>(T?[] parts, Action<T> action) where T : EngineObject
    {
        foreach (var part in parts)
            if (part.Exists())
                action(part);
    }
}
