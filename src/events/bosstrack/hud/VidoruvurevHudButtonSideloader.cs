public class VidoruvurevHudButtonSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => Services.Of<IVidoruvurevDbWrapper>().IsFeatureEnabled();
}
