/*
 * Prints, in ordinal order, the optional reference fields that are empty on each component that
 * has them. Roots loads the templates and then the scenes, OptionalFields finds the marked fields
 * by reflection, and Run joins the findings by field name. A type that occurs in no template or
 * scene is not listed at all.
 */
using System.Reflection;

namespace Studio;

/// <summary>Optional references hide what is missing: these are the ones that no template and no scene fills.</summary>
internal static class GapList
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Run(Workplace place, string[] arguments)
    {
        using var host = ContentCheck.Open(place);
        var isFilled = new SortedDictionary<string, bool>(StringComparer.Ordinal);
        foreach (var component in Roots().SelectMany(static root => root.GetComponentsInChildren<Component>(true)))
            foreach (var field in OptionalFields(component.GetType()))
            {
                // Named after the declaring type, so a field that several component types inherit
                // is one entry, and one filled use anywhere settles it.
                var name = $"{field.DeclaringType!.Name}.{field.Name}";
                // Once true it stays true. Null, an empty string and an array of length 0 count as
                // not filled.
                isFilled[name] = isFilled.GetValueOrDefault(name) || field.GetValue(component) is not (null or "" or Array { Length: 0 });
            }
        foreach (var (name, _) in isFilled.Where(static reference => !reference.Value))
            Console.WriteLine(name);
    }

    private static IEnumerable<GameObject> Roots()
    {
        foreach (var template in ContentCheck.FilesIn("templates", "*.xml"))
            yield return Resources.Load<GameObject>(template);
        foreach (var scene in ContentCheck.FilesIn("scenes", "*.xml"))
            foreach (var root in (Resources.Scene(scene) ?? []).OfType<GameObject>())
                yield return root;
    }

    private static IEnumerable<FieldInfo> OptionalFields(Type type)
    {
        // Reflection doesn't return the private fields of base types, so each level is asked for
        // its own; DeclaredOnly keeps inherited ones from coming twice.
        for (var level = type; level != null && level != typeof(Component); level = level.BaseType)
            foreach (var field in level.GetFields(Own))
                if (field.IsDefined(typeof(OptionalReferenceAttribute)))
                    yield return field;
    }
}
