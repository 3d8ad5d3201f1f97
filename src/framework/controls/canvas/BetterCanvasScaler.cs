namespace Jorn.V1_1;

/// <summary>Scales a little more or less than the screen asks for, by how dense its pixels are.</summary>
public class BetterCanvasScaler : CanvasScaler
{
    /// <summary>Devices that say one of these don't know it.</summary>
    private static readonly float[] Unlikely = [320, 160, 0];

    /// <summary>The density at which nothing is added.</summary>
    public float referenceDPI = 326;

    /// <summary>How much the density counts; 0 for not at all.</summary>
    public float dpiWeight;
    public float physicalUnitScale = 1;
    public float minExtraScale = 0.125f;
    public float maxExtraScale = 1.125f;

    public float DPI => DeviceInfo.DPI is var dpi && Unlikely.Contains(dpi) ? FallbackDpi : dpi;

    public float unitDiv => UnitsPerInch(Unit) / physicalUnitScale;

    public float GetWeightedFactor(float pixelRatio) =>
        Math.Clamp(MathF.Pow(DPI / (pixelRatio * referenceDPI), dpiWeight), minExtraScale, maxExtraScale);

    public float GetScreenScaleFactor() => ScreenScaleFactor();

    protected override void HandleConstantPixelSize() => SetScale(ScaleFactor * GetWeightedFactor(ScaleFactor), ReferencePixelsPerUnit);

    protected override void HandleScaleWithScreenSize()
    {
        var scale = GetScreenScaleFactor();
        SetScale(scale * GetWeightedFactor(scale), ReferencePixelsPerUnit);
    }

    protected override void HandleConstantPhysicalSize() =>
        SetScale(DPI / GetWeightedFactor(GetScreenScaleFactor()) / unitDiv, unitDiv * ReferencePixelsPerUnit / DefaultSpriteDpi);
}
