/// <summary>Lets an animation open and close a round hole in a picture.</summary>
public class WheelV2IrisMaterialController : Component
{
    private const string MaskSize = "_MaskSize";

    public Image? irisImage;

    /// <summary>0 is closed.</summary>
    public float irisMaskSize;

    private Material? material;

    protected override void OnLateStep()
    {
        if (!irisImage.Exists())
            return;
        material ??= irisImage.Material = new Material(Effect.Iris);
        material.SetFloat(MaskSize, irisMaskSize);
    }

    protected override void OnDestroyed()
    {
        if (material.Exists())
            Destroy(material);
    }
}
