/// <summary>Marks the elements of lists that authors know by a name.</summary>
[Serializable]
public abstract class ElementWithInspectorName;
