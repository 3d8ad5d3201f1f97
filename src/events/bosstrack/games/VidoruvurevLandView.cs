/// <summary>The track's land behind the screen before a game. It looks as the map of the running event does.</summary>
public sealed class VidoruvurevLandView : ThemedBehaviour
{
    protected override void OnEnabled() => SetThemeFromList([$"{Services.Of<IVidoruvurevEventDataProvider>().GetCurrentEventHazardTheme()}"]);
}
