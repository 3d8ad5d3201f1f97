/// <summary>Marks where an advertisement of the platform's own kind stands on an island.</summary>
public class NativeAdControllerIsland : Jorn.V1_1.AutoUnparentOnPrefabInstanceUnload
{
    public const int VALUE_INT_DEFAULT = 0;
    public const int VALUE_INT2_DEFAULT = 0;
}

/// <summary>Marks the same on the results.</summary>
public class NativeAdControllerResultsUI : Component;
