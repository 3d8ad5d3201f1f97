/// <summary>Brings the button where there is a boss track at all.</summary>
public class VidoruvurevHudButtonSideloaderView : HudButtonSideloaderView, IVidoruvurevHudButtonSideloaderView
{
    private VidoruvurevHudButtonSideloaderController? controller;

    protected override void RegisterController()
    {
        controller ??= new VidoruvurevHudButtonSideloaderController(Services.Of<IVidoruvurevDbWrapper>());
        controller.RegisterView(this);
    }
}

public interface IVidoruvurevHudButtonSideloaderView : IHudButtonSideloaderView;

/// <inheritdoc cref="VidoruvurevHudButtonSideloaderView"/>
public sealed class VidoruvurevHudButtonSideloaderController(IVidoruvurevDbWrapper dbWrapper)
    : HudButtonSideloaderController<IVidoruvurevHudButtonSideloaderView>
{
    protected override bool IsFeatureEnabled() => dbWrapper.IsFeatureEnabled();
}
