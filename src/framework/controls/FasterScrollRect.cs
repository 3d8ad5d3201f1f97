namespace Jorn.V1_1;

/// <summary>Pans and zooms a map by its camera.</summary>
[NotBuilt]
public partial class FasterScrollRect : Component
{
    public Vector3 ApplyBoundsOffset(Vector3 position) => position;
}
