namespace Jorn.V1_0;

/// <summary>The texts below it lie as deep as it does.</summary>
public class euSortingPivot : Component
{
    public Transform root => Transform;
}
