/// <summary>The place of a button that is loaded only while its feature is on.</summary>
public interface IHudButtonSideloaderView
{
    void Load(Action? onLoadedCallback);

    void Unload();
}
