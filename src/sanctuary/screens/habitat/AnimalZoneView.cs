public interface IAnimalZoneView
{
    void EnableZone();

    void DisableZone();

    string ZoneId { get; }
}

/// <summary>A named part of a habitat's ground. It looks the same open or not; what is closed shows on the animals' places.</summary>
public class AnimalZoneView : Component, IAnimalZoneView
{
    public string zoneId = "";
    public Vector3 zoneCenter;

    public string ZoneId => zoneId;

    public void EnableZone()
    {
    }

    public void DisableZone()
    {
    }
}
