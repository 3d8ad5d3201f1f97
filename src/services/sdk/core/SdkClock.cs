namespace Brontal;

/// <summary>A clock that a game may replace by one that nobody can turn.</summary>
public interface IClockProvider
{
    DateTime GetServerTime();

    DateTime GetDeviceTime();
}

public sealed class DefaultClock : IClockProvider
{
    public DateTime GetServerTime() => DateTime.UtcNow;

    public DateTime GetDeviceTime() => DateTime.UtcNow;
}
