/// <summary>The base of configuration assets that name themselves after their type.</summary>
public abstract partial class GenericConfigAsset : DataAsset;
