/// <summary>Finds configuration assets by their type.</summary>
public interface IConfigAssetService
{
    /// <summary>The first asset that matches; on demand a default one, the same at every call.</summary>
    T? Get<T>(Func<T, bool>? match = null, bool createIfNotFound = false) where T : GenericConfigAsset;

    T[] GetAll<T>() where T : GenericConfigAsset;

    GenericConfigAsset? Get(Type type, Func<GenericConfigAsset, bool>? match = null, bool createIfNotFound = false);

    /// <summary>The service's own list, not a copy.</summary>
    GenericConfigAsset[] GetAll(Type type);
}
