namespace Jorn.V1_0;

public enum euSizeType
{
    /// <summary>Pixels of the window that the canvas was made for.</summary>
    CanvasPixels = 0,
    Inches = 1,
    PercentParentWidth = 2,
    PercentParentHeight = 3,
}

/// <summary>A length across or down a view, in one of four units.</summary>
[Serializable]
public abstract class euLength
{
    private const float Percent = 0.01f;

    public euSizeType type;
    public float val;

    /// <summary>In pixels of the screen.</summary>
    public float GetPixel(euBase view) => val * UnitIn(view);

    /// <summary>As a part of the view that it is measured in.</summary>
    public float GetNormalized(euBase view) => GetPixel(view) / Whole(view);

    public void SetFromNormalized(euBase view, float normalized)
    {
        if (UnitIn(view) is not 0 and var unit)
            val = normalized * Whole(view) / unit;
    }

    protected abstract float Whole(euBase view);

    private float UnitIn(euBase view) => type switch
    {
        euSizeType.CanvasPixels => view.canvas?.pixelRatio ?? 1,
        euSizeType.Inches => view.canvas?.dpiRatio ?? DeviceInfo.DPI,
        euSizeType.PercentParentWidth => view.width * Percent,
        euSizeType.PercentParentHeight => view.height * Percent,
        _ => 0,
    };
}

[Serializable]
public class euWidth : euLength
{
    public euWidth()
    {
    }

    public euWidth(int type, float val) => (this.type, this.val) = ((euSizeType)type, val);

    protected override float Whole(euBase view) => view.width;
}

[Serializable]
public class euHeight : euLength
{
    public euHeight()
    {
    }

    public euHeight(int type, float val) => (this.type, this.val) = ((euSizeType)type, val);

    protected override float Whole(euBase view) => view.height;
}

[Serializable]
public class euSize
{
    public euWidth width = new();
    public euHeight height = new();

    public Vector2 GetNormalized(euBase view) => new(width.GetNormalized(view), height.GetNormalized(view));

    public Vector2 GetPixel(euBase view) => new(width.GetPixel(view), height.GetPixel(view));
}
