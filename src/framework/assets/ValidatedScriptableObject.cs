/// <summary>A configuration asset that can say what is wrong with it.</summary>
public abstract partial class ValidatedScriptableObject : DataAsset;

/// <summary>One that refers to other assets.</summary>
public abstract partial class ValidatedScriptableObjectWithAssetRefs : ValidatedScriptableObject;

/// <summary>A component that can say what is wrong with its stored values.</summary>
public abstract partial class ValidatedMonoBehaviour : Component;

public abstract partial class ValidatedMonoBehaviourWithAssetRefs : ValidatedMonoBehaviour;
