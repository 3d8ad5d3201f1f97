/// <summary>Marks the shortcuts of a map.</summary>
public class MapShortCutController : Component;
