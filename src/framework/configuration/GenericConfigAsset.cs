/// <summary>
/// A record of tunable values that <see cref="IConfigAssetService"/> finds by its class. Its file lies anywhere below "data/config" and
/// names its type.
/// </summary>
public abstract class GenericConfigAsset : DataAsset
{
    /// <summary>Checks the values, as after a change from outside.</summary>
    public void Validate() => OnValidate();

    protected override void OnValidate() => SetName(GetType().Name);

    protected override void Reset() => OnValidate();

    /// <summary>A name that begins so already stays.</summary>
    protected void SetName(string desiredName)
    {
        if (!Name.StartsWith(desiredName, StringComparison.Ordinal))
            Name = desiredName;
    }
}
