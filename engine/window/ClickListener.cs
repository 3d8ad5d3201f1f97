namespace Engine;

/// <summary>
/// Counts presses and releases of the mouse. The window itself only tells whether a button is down when asked, so a click that begins and
/// ends between two looks, as touch pads, touch screens and remote controls send them, would be lost. Each system reports them in its own way.
/// </summary>
internal abstract class ClickListener : IDisposable
{
    /// <summary>Listens beside the window, so clicks on others are counted, too. Else it hears each click as the window takes it.</summary>
    public virtual bool HearsOthers => false;

    /// <summary>Null where there is nothing to listen to. The window must be open.</summary>
    public static ClickListener? Open() =>
        OperatingSystem.IsLinux() ? XClickListener.TryOpen()
        : OperatingSystem.IsWindows() ? new WindowsClickListener()
        : OperatingSystem.IsMacOS() ? MacClickListener.TryOpen()
        : null;

    /// <summary>Adds what happened since the last call, by the button's number: 0 left, 1 right, 2 middle.</summary>
    public abstract void Count(Span<int> presses, Span<int> releases);

    public abstract void Dispose();
}
