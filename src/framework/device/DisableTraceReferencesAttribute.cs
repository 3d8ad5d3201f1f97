/// <summary>Marks what a search for references leaves out.</summary>
public sealed class DisableTraceReferencesAttribute : Attribute;
