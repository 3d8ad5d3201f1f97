namespace Jorn.V1_0;

/// <summary>The root of a tree of elements. Whatever the window's shape, its own space reaches from -1 to 1 across it.</summary>
public class euCanvas : euBase
{
    private const float NoticedWay = 0.001f;

    /// <summary>The window that the sizes of its views are meant for.</summary>
    public Vector2 referenceCanvasSize = new(960, 640);

    /// <summary>Shrinks in windows that are narrower than the reference.</summary>
    [OptionalReference]
    public Transform? background;

    /// <summary>Keeps touches from the canvases behind it.</summary>
    public bool modalDialog;

    [OptionalReference]
    public Camera? camForLayout;

    [NotStored]
    public float pixelRatio = 1;

    [NotStored]
    public float invPixelRatio = 1;

    [OptionalReference]
    public Camera? _cam;

    private Camera? camForUpdateLocatorCheck;
    private Vector3 camPosForUpdateLocatorCheck;
    private Vector3? backgroundScale;

    public int sortLayerID { get; private set; }

    public int sortOrder { get; private set; }

    public float dpiRatio => DeviceInfo.DPI * invPixelRatio;

    public override euCanvas canvas => this;

    /// <summary>What shows it: its own, one above it, or the main one.</summary>
    public Camera? cam
    {
        get => _cam.OrNull() ?? (_cam = GetComponentInParent<Camera>(true) ?? SceneHelper.GetMainCamera(GameObject.Layer));
        set => _cam = value;
    }

    public void SetCanvas(bool forEditor) => InitializeRecursively(this, forEditor, this);

    public void RedrawCanvas(Dispatcher sender) => SetCanvas(false);

    public bool HandleClick(Dispatcher.Callback click) => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetCanvas(false);
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        SetUpMeshBound();
        NeedToUpdateLocator();
        if (GetComponentInChildren<MeshRenderer>(true) is { } first)
            (sortLayerID, sortOrder) = (SortingLayers.ValueOf(first.SortingLayer), first.SortingOrder);
        else
            Log.Error($"This skin mesh doesn't have {Name}", this);
    }

    protected override void Initialize(bool forEditor)
    {
        if ((camForLayout.OrNull() ?? cam) is not { } camera)
            return;
        distanceFromCamera = Vector3.Distance(camera.Transform.Position, Transform.Position);
        (width, height) = (DeviceInfo.ScreenWidth, DeviceInfo.ScreenHeight);
        var perPixel = camera.HalfHeightAt(distanceFromCamera) / height;
        if (float.IsFinite(perPixel * width))
            Transform.LocalScale = new Vector3(perPixel * width, perPixel * height, 1);
        var (across, down) = (width / referenceCanvasSize.x, height / referenceCanvasSize.y);
        if (!forEditor && background.Exists() && across < down)
            background.LocalScale = (backgroundScale ??= background.LocalScale) * (across / down);
        Transform.LocalRotation = Quaternion.identity;
        pixelRatio = MathUtil.Min(across, down);
        invPixelRatio = 1 / pixelRatio;
    }

    /// <summary>Whether the camera has moved since it was asked last.</summary>
    protected override bool NeedToUpdateLocator()
    {
        if (cam is not { } camera)
            return false;
        var position = camera.Transform.Position;
        if (camera == camForUpdateLocatorCheck && (position - camPosForUpdateLocatorCheck).sqrMagnitude <= NoticedWay)
            return false;
        (camForUpdateLocatorCheck, camPosForUpdateLocatorCheck) = (camera, position);
        return true;
    }

    /// <summary>Texts lie as deep as the part of the canvas that they belong to.</summary>
    private void SetUpMeshBound()
    {
        foreach (var text in GetComponentsInChildren<TextField>(true))
        {
            if (text.sortingPivot.Exists())
                continue;
            text.sortingPivot = SceneHelper.SearchUpwardsFor<euSortingPivot>(text.Transform, Transform.Parent)?.root ?? Transform;
            text.GetComponent<MeshRenderer>()?.SortingPivot = text.sortingPivot;
        }
    }
}
