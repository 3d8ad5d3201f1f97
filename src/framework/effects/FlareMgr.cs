[NotBuilt]
public partial class FlareMgr : Component
{
    public static FlareMgr? Inst { get; protected set; }

    public void SetBrightness(float brightnessMultiplier)
    {
    }

    public void FadeToBrightness(float brightnessMultiplier, float fadeSeconds)
    {
    }
}
