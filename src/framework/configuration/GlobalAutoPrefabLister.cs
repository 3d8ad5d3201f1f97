/// <summary>Lists all configuration assets of the build: those that its template names first, then all in their folder, by path.</summary>
public sealed class GlobalAutoPrefabLister : Component
{
    private const string Folder = "config";

    [Stored]
    private GenericConfigAsset[] allComponents = [];

    private GenericConfigAsset[]? all;

    public IReadOnlyList<GenericConfigAsset> AllComponents => all ??= [.. allComponents.Union(Resources.LoadAll<GenericConfigAsset>(Folder))];
}
