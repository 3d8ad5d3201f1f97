/// <summary>Shows that the player has to wait, until it is disposed of.</summary>
public sealed class ActivityIndicator : IDisposable
{
    private const float Center = 0.5f;

    private readonly IPlatformProvider? provider = VexoApplication.Instance?.PlatformProvider;
    private bool isOver;

    public ActivityIndicator() : this(Center, Center)
    {
    }

    public ActivityIndicator(float x, float y) : this("", x, y)
    {
    }

    /// <summary>The place counts in parts of the screen; the message is not shown.</summary>
    public ActivityIndicator(string message, float x, float y)
    {
        Validation.CheckNotNull(message, nameof(message));
        Validation.CheckNormalized(x, nameof(x));
        Validation.CheckNormalized(y, nameof(y));
        provider?.StartActivity(x, y);
    }

    public void Dispose()
    {
        // Requests are counted, so a second call would take away somebody else's.
        if (isOver)
            return;
        isOver = true;
        provider?.StopActivity();
    }
}
