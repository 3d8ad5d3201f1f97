/// <summary>Lists all configuration assets of the build: those that its template names first, then all in their folder, by path.</summary>
public sealed class GlobalAutoPrefabLister : Component
{
    private const string Folder = "config";

    [Stored]
    private GenericConfigAsset[] allComponents = [];

    public IReadOnlyList<GenericConfigAsset> AllComponents => allComponents;

    protected override void OnLoaded() => allComponents = [.. allComponents.Union(Resources.LoadAll<GenericConfigAsset>(Folder))];
}
