/// <summary>The reference may be left empty in scenes and templates.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class OptionalReferenceAttribute : Attribute;

/// <summary>It may be left empty in a template; a scene that uses the template fills it.</summary>
public class OptionalInPrefabAttribute : OptionalReferenceAttribute;

/// <summary>It may be left empty where the template is a part of another one.</summary>
public class OptionalWhenNestedAttribute : OptionalReferenceAttribute;
