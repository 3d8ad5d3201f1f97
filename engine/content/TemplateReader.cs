/*
 * Turns one parsed content file into finished objects in three passes, with a fresh reader for
 * each file. ReadSlowly first builds each root through ReadObject, where Begin makes or copies the
 * object and Apply works through its attributes and elements, descending into nested ones. Values
 * that point at objects or components reach Refer through the binder and wait in a shared list.
 * When all roots stand, that list is run, and only then are the roots handed out, so nobody
 * receives an object with open references.
 */
namespace Engine;

/// <summary>
/// Builds trees of objects from XML. An <c>object</c> element is an object: its attributes are name, tag, layer, active and the members of
/// its transform. With a <c>template</c> attribute it begins as a copy of that template. Elements named after a component class add
/// it, or change the one that is there, each its own; <c>at path="..."</c> changes an object inside a copied template.
/// <para>
/// References are paths from the object that holds them ("panel/title", "..", "."), or "#name" for the one object of that name in the file;
/// "template:ui/Button" is a template itself.
/// </para>
/// </summary>
public sealed class TemplateReader
{
    /// <summary>The root of a file with many templates.</summary>
    internal const string List = "templates";

    /// <summary>
    /// TemplateIn and Refer both go by this mark, so the templates loaded ahead are found by the
    /// same spelling that references are resolved by.
    /// </summary>
    private const string TemplateMark = "template:";

    /// <summary>
    /// Fractions of the parent's rectangle, with y growing upwards: "stretch-top" runs from (0, 1)
    /// to (1, 1), the whole width at the upper edge. SetAnchor tells points from stretches by
    /// comparing the two corners.
    /// </summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> Anchors = new()
    {
        ["center"] = (new(0.5f, 0.5f), new(0.5f, 0.5f)),
        ["left"] = (new(0, 0.5f), new(0, 0.5f)),
        ["right"] = (new(1, 0.5f), new(1, 0.5f)),
        ["top"] = (new(0.5f, 1), new(0.5f, 1)),
        ["bottom"] = (new(0.5f, 0), new(0.5f, 0)),
        ["top-left"] = (new(0, 1), new(0, 1)),
        ["top-right"] = (new(1, 1), new(1, 1)),
        ["bottom-left"] = (new(0, 0), new(0, 0)),
        ["bottom-right"] = (new(1, 0), new(1, 0)),
        ["stretch"] = (new(0, 0), new(1, 1)),
        ["stretch-top"] = (new(0, 1), new(1, 1)),
        ["stretch-bottom"] = (new(0, 0), new(1, 0)),
        ["stretch-left"] = (new(0, 0), new(0, 1)),
        ["stretch-right"] = (new(1, 0), new(1, 1)),
        ["stretch-across"] = (new(0, 0.5f), new(1, 0.5f)),
        ["stretch-along"] = (new(0.5f, 0), new(0.5f, 1)),
    };

    /// <summary>
    /// Begin and the first part of Apply deal with these, so the loop over the children must skip
    /// them; a name missing here would be filled into the transform as one of its members.
    /// </summary>
    private static readonly string[] ObjectAttributes = ["name", "tag", "layer", "active", "template", "anchor"];

    private readonly Func<string, GameObject> templates;
    /// <summary>
    /// Filled by Refer while objects are built and run by ReadSlowly in the same order.
    /// </summary>
    private readonly List<Action> references = [];
    /// <summary>
    /// "#name" is searched for below these, so they must be complete before the first reference
    /// runs.
    /// </summary>
    private readonly List<GameObject> roots = [];
    private readonly Binder binder;
    /// <summary>
    /// The object whose element is being read, from which relative paths start. Apply sets it
    /// before it fills anything that can hold a reference.
    /// </summary>
    private GameObject holder = null!;

    private TemplateReader(Func<string, GameObject> templates)
    {
        this.templates = templates;
        binder = new Binder(Refer);
    }

    /// <summary>Reads one template, or all roots of a <c>scene</c> or <c>templates</c> element.</summary>
    public static IReadOnlyList<GameObject> Read(ContentNode node, Func<string, GameObject> templates) =>
        [.. ReadSlowly(node, templates).OfType<GameObject>()];

    /// <summary>The same, with a null wherever the reading can pause.</summary>
    internal static IEnumerable<GameObject?> ReadSlowly(ContentNode node, Func<string, GameObject> templates)
    {
        var reader = new TemplateReader(templates);
        // Under "scene" or "templates" each child is a root of its own; any other node is itself
        // the single root.
        foreach (var root in node.Name is "scene" or List ? node.Children : [node])
        {
            reader.roots.Add(reader.ReadObject(root, null));
            yield return null;
        }
        // This waits for the last root because a path or "#name" may lead to an object further
        // down in the file.
        foreach (var reference in reader.references)
        {
            reference();
            yield return null;
        }
        foreach (var root in reader.roots)
        {
            yield return root;
            yield return null;
        }
    }

    /// <summary>The path of the template that an attribute copies or refers to.</summary>
    internal static string? TemplateIn(ContentNode node) =>
        node.Name == "template" ? node.Text : node.Text?.StartsWith(TemplateMark, StringComparison.Ordinal) == true ? node.Text[TemplateMark.Length..] : null;

    /// <summary>
    /// Calls itself through Apply for nested objects; a null parent marks a root.
    /// </summary>
    private GameObject ReadObject(ContentNode node, Transform? parent)
    {
        if (node.Name != "object")
            throw node.Error($"'{node.Name}' is neither an object nor a component");
        var target = Begin(node, parent);
        if (parent != null)
            target.Transform.EnterTemplate(parent);
        Apply(node, target);
        return target;
    }

    /// <summary>
    /// A copy keeps the kind of transform that its template has; the choice of a rectangle is made
    /// only for new objects.
    /// </summary>
    private GameObject Begin(ContentNode node, Transform? parent)
    {
        if (node["template"] is { Text: { } path } from)
        {
            try
            {
                // The loader hands out the same template for each use of a path, so changes go to
                // a copy. Without a name attribute the copy keeps the template's name.
                var copy = Cloner.CopyTemplate(templates(path));
                copy.Name = node["name"]?.Text ?? copy.Name;
                return copy;
            }
            catch (Exception e) when (e is FileNotFoundException)
            {
                // Names the place that asked for the missing template. Errors of other kinds, such
                // as a mistake inside the template's file, pass through with their own place.
                throw from.Error(e.Message, e);
            }
        }
        // Children of rectangles are rectangles too; a root becomes one by carrying any of these
        // four members, so one with only a name gets a plain transform.
        var isRectangle = parent is RectTransform || node.Children.Exists(static child => child.Name is "anchor" or "size" or "anchorMin" or "anchored");
        return new GameObject(node["name"]?.Text ?? "object", isRectangle, null);
    }

    /// <summary>
    /// Also serves ApplyAt, so it must work on objects that already have components and children.
    /// </summary>
    private void Apply(ContentNode node, GameObject target)
    {
        if (node["tag"] is { } tag)
            target.Tag = tag.Text ?? "";
        if (node["active"] is { } active)
            binder.Read(active, typeof(bool), value => target.ActiveSelf = (bool)value!);
        // Comes before the nested objects are read, so it reaches the children that came with a
        // copied template and not those that this element adds.
        if (node["layer"] is { } layer)
            SetLayer(target, layer);
        // Has to precede the loop: it may change size and pivot, and transform members written in
        // the same element should win.
        if (node["anchor"] is { } anchor)
            SetAnchor(target, anchor);
        foreach (var child in node.Children)
        {
            // Set anew for each child, since reading a nested object or an "at" leaves it pointing
            // elsewhere.
            holder = target;
            if (ObjectAttributes.Contains(child.Name))
                continue;
            if (child.Name == "object")
                ReadObject(child, target.Transform);
            else if (child.Name == "at")
                ApplyAt(child, target);
            else if (FindComponent(child) is { } type)
                binder.Fill(Meant(node, child, target, type), child);
            else
                FillTransform(child, target);
        }
    }

    /// <summary>The second element of a class means the second component of it.</summary>
    private static Component Meant(ContentNode node, ContentNode element, GameObject target, Type type)
    {
        // With one Image in the copied template and two Image elements, the first counts 0 before
        // it and changes the existing one; the second counts 1, finds none at that index and adds
        // it. Only the exact class counts, not classes derived from it.
        var before = node.Children.TakeWhile(child => child != element).Count(child => child.Name == element.Name);
        return target.Components.Where(known => known.GetType() == type).ElementAtOrDefault(before) ?? target.AddAsleep(type);
    }

    /// <summary>
    /// Null means a lower-case name, which Apply takes for a transform member. A capital must lead
    /// to a component class that can be made, so a misspelt one is an error here.
    /// </summary>
    private static Type? FindComponent(ContentNode node)
    {
        if (!char.IsUpper(node.Name[0]))
            return null;
        var type = TypeNames.Find(node.Name) ?? throw node.Error($"There is no component '{node.Name}'");
        return type is { IsAbstract: false } && type.IsAssignableTo(typeof(Component)) ? type : throw node.Error($"{node.Name} is no component");
    }

    private void FillTransform(ContentNode member, GameObject target)
    {
        // The binder fills from the children of a node, so the single member is wrapped in one
        // that keeps file and line for errors.
        var alone = new ContentNode(member.File, member.Line, "transform");
        alone.Children.Add(member);
        binder.Fill(target.Transform, alone);
    }

    private void ApplyAt(ContentNode node, GameObject target)
    {
        var path = node["path"]?.Text ?? throw node.Error("'at' needs a path");
        var found = target.Transform.Find(path) ?? throw node.Error($"{target.Name} has nothing at '{path}'");
        var changes = new ContentNode(node.File, node.Line, "object");
        // The path has done its work and would otherwise be taken for a transform member.
        changes.Children.AddRange(node.Children.Where(static child => child.Name != "path"));
        // Apply skips names because Begin normally sets them, and Begin has no part in changing an
        // existing object.
        if (changes["name"] is { Text: { } name })
            found.GameObject.Name = name;
        Apply(changes, found.GameObject);
    }

    private static void SetLayer(GameObject target, ContentNode node)
    {
        // Takes a number or a layer's name; "5" gives 5, while "40" fails the range check below.
        var layer = int.TryParse(node.Text, out var number) ? number : Layers.Of(node.Text ?? "");
        if (layer is < 0 or > 31)
            throw node.Error($"There is no layer '{node.Text}'");
        target.Layer = layer;
        foreach (var child in target.Transform.Children)
            SetLayer(child.GameObject, node);
    }

    /// <summary>
    /// "top-left" has equal corners, so the pivot moves to (0, 1) and the size stays. "stretch-top"
    /// differs only in x, so the width difference becomes 0 while height and pivot stay.
    /// </summary>
    private static void SetAnchor(GameObject target, ContentNode node)
    {
        if (target.Transform is not RectTransform rectangle)
            throw node.Error($"{target.Name} has no rectangle");
        if (!Anchors.TryGetValue(node.Text ?? "", out var anchors))
            throw node.Error($"'{node.Text}' is no anchor; there are {string.Join(", ", Anchors.Keys)}");
        (rectangle.AnchorMin, rectangle.AnchorMax) = anchors;
        if (anchors.Min.x != anchors.Max.x || anchors.Min.y != anchors.Max.y)
            rectangle.SizeDelta = new Vector2(anchors.Min.x != anchors.Max.x ? 0 : rectangle.SizeDelta.x, anchors.Min.y != anchors.Max.y ? 0 : rectangle.SizeDelta.y);
        else
            rectangle.Pivot = anchors.Min;
    }

    /// <summary>Takes over values that lead to objects or components; they are looked up when all objects stand.</summary>
    private bool Refer(ContentNode node, Type type, Action<object?> take)
    {
        // False leaves the value to the binder, true means that it will be set later through take.
        if (node.Text is not { } text || node.Children.Count > 0 || !CanBeReferred(type))
            return false;
        // Must be kept now, as the holder will have moved on when the reference runs.
        var from = holder;
        references.Add(() =>
        {
            var found = text.StartsWith(TemplateMark, StringComparison.Ordinal) ? Template(node, text[TemplateMark.Length..]) : Resolve(node, text, from);
            take(type == typeof(GameObject) ? found : found.GetComponent(type) ?? throw node.Error($"'{text}' has no {type.Name}"));
        });
        return true;
    }

    /// <summary>
    /// Interfaces count because a component may implement them; generic ones, such as list
    /// interfaces, stay with the binder.
    /// </summary>
    private static bool CanBeReferred(Type type) =>
        type == typeof(GameObject) || type.IsAssignableTo(typeof(Component)) || type.IsInterface && !type.IsGenericType;

    /// <summary>
    /// Gives the loaded template itself, not a copy as Begin does.
    /// </summary>
    private GameObject Template(ContentNode node, string path)
    {
        try
        {
            return templates(path);
        }
        catch (FileNotFoundException e)
        {
            throw node.Error(e.Message, e);
        }
    }

    private GameObject Resolve(ContentNode node, string path, GameObject from)
    {
        if (path.StartsWith('#'))
        {
            // Objects inside copied templates count as well, so two copies that each contain a
            // "title" make "#title" ambiguous. Two matches are enough to know that.
            var named = roots.SelectMany(root => Below(root)).Where(candidate => candidate.Name == path[1..]).Take(2).ToArray();
            return named switch
            {
                [var only] => only,
                [] => throw node.Error($"No object here is called '{path[1..]}'"),
                _ => throw node.Error($"Several objects here are called '{path[1..]}'"),
            };
        }
        // From "panel/button", "../title" goes up to the panel and down to its title. A root has
        // no parent, so other roots can be reached only by "#name".
        var at = from.Transform;
        foreach (var step in path.Split('/'))
            at = step switch
            {
                "." => at,
                ".." => at.Parent ?? throw node.Error($"'{path}' leads out of the file"),
                _ => at.Find(step) ?? throw node.Error($"'{path}' leads to nothing from '{from.Path}'"),
            };
        return at.GameObject;
    }

    /// <summary>
    /// The object itself comes first, then its descendants, depth first.
    /// </summary>
    private static IEnumerable<GameObject> Below(GameObject root) =>
        root.Transform.Children.SelectMany(static child => Below(child.GameObject)).Prepend(root);
}
