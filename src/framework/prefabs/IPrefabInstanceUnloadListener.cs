namespace Jorn.V1_1;

/// <summary>Told right before the copy that it is in is destroyed.</summary>
public interface IPrefabInstanceUnloadListener
{
    void OnUnloadParent(PrefabInstance parentPrefabInstance);
}
