/// <summary>A configuration asset whose references the studio checks.</summary>
public abstract class ValidatedScriptableObject : DataAsset;

/// <summary>One that refers to other assets.</summary>
public abstract class ValidatedScriptableObjectWithAssetRefs : ValidatedScriptableObject;
