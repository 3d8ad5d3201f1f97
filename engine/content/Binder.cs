/*
 * Turns a tree of content nodes into objects by the types of their stored members. Fill matches
 * children to members by exact name, Read gets a value for each, and Make picks the way by type;
 * records lead back to Fill, so the calls recurse down the tree. Values are handed over through
 * callbacks, because the references delegate may take a node and deliver its value after the
 * container is built. Arrays, lists and tables therefore remember where a late value belongs.
 * Errors carry the file and line of the node at fault.
 */
using System.Collections;

namespace Engine;

/// <summary>
/// Fills objects from authored nodes through their stored members, strictly: what does not exist or does not fit is an error.
/// References into a tree of objects are resolved by whoever builds the tree.
/// </summary>
public sealed class Binder(Func<ContentNode, Type, Action<object?>, bool>? references = null)
{
    /// <summary>Sets the members that the node's children name; <paramref name="skip"/> names those that mean something else.</summary>
    public void Fill(object target, ContentNode node, params ReadOnlySpan<string> skip)
    {
        var members = StoredMembers.Of(target.GetType());
        foreach (var child in node.Children)
        {
            if (skip.Contains(child.Name))
                continue;
            var member = Array.Find(members, member => member.Name == child.Name)
                ?? throw child.Error($"{target.GetType().Name} has no '{child.Name}'{Nearest(child.Name, members)}");
            Read(child, member.Type, value => member.Set(target, value));
        }
    }

    /// <summary>Reads a value and hands it over, now or, for a reference, when the tree stands.</summary>
    public void Read(ContentNode node, Type type, Action<object?> take)
    {
        // True means the delegate has taken the node and sees to calling take itself; otherwise
        // the value is made and handed over at once.
        if (references?.Invoke(node, type, take) == true)
            return;
        take(Make(node, type));
    }

    /// <summary>
    /// The order of the cases decides: a type with a text reader is built from parts when the node
    /// has children, and a class whose node has neither text nor children becomes a record with no
    /// members filled in.
    /// </summary>
    private object? Make(ContentNode node, Type type)
    {
        if (node.IsNull)
            return type.IsValueType && Nullable.GetUnderlyingType(type) == null ? throw node.Error($"A {type.Name} cannot be null") : null;
        if (node.Children.Count == 0 && node.Text != null && type == typeof(object))
            return node.Text;
        if (node.Children.Count == 0 && ContentValues.TryFind(type, out var read))
            return Convert(node, type, read);
        if (type.IsArray)
            return MakeArray(node, type.GetElementType()!);
        if (type.IsGenericType && type.IsAssignableTo(typeof(IDictionary)))
            return MakeTable(node, type);
        if (ListElement(type) is { } element)
            return MakeList(node, type, element);
        if (node.Text != null && node.Children.Count == 0)
            return type.IsAssignableTo(typeof(DataAsset)) ? Asset(node, type) : MakeFromText(node, type);
        return MakeRecord(node, type);
    }

    private static object? Convert(ContentNode node, Type type, Func<string, object?> read)
    {
        // An element without text, such as <count/>, gives 0 for an int, an empty string for a
        // string and null for a nullable type.
        if (node.Text == null)
            return type == typeof(string) ? "" : type.IsValueType && Nullable.GetUnderlyingType(type) == null ? Activator.CreateInstance(type) : null;
        try
        {
            return read(node.Text);
        }
        catch (Exception e) when (e is not ContentException)
        {
            // Messages that already explain the problem are kept, the rest replaced: 300 for a
            // byte overflows and reads "'300' is no Byte". A ContentException passes untouched,
            // since it has its own place.
            throw node.Error(e is FormatException or KeyNotFoundException or FileNotFoundException ? e.Message : $"'{node.Text}' is no {type.Name}", e);
        }
    }

    /// <summary>A text names the record of its own file.</summary>
    private static object Asset(ContentNode node, Type type)
    {
        try
        {
            return Resources.Load(type, node.Text!);
        }
        catch (FileNotFoundException missing)
        {
            throw node.Error(missing.Message, missing);
        }
    }

    /// <summary>
    /// Besides lists proper this accepts generic interfaces such as IReadOnlyList&lt;T&gt;, for
    /// which MakeList builds a List&lt;T&gt;.
    /// </summary>
    private static Type? ListElement(Type type) =>
        type.IsGenericType && (type.IsAssignableTo(typeof(IList)) || type.IsInterface && type.IsAssignableTo(typeof(IEnumerable)))
            ? type.GetGenericArguments()[0]
            : null;

    private Array MakeArray(ContentNode node, Type element)
    {
        // A plain text is split at commas before its items are read, so vectors in it need spaces
        // inside: "1 2, 3 4" gives two of them. A blank text gives an empty array.
        var items = Items(node);
        var array = Array.CreateInstance(element, items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            // A copy for the callback: the loop variable has moved on by the time a late reference
            // arrives.
            var place = i;
            Read(items[i], element, value => array.SetValue(value, place));
        }
        return array;
    }

    private IList MakeList(ContentNode node, Type type, Type element)
    {
        var list = (IList)Activator.CreateInstance(type.IsInterface ? typeof(List<>).MakeGenericType(element) : type)!;
        foreach (var item in Items(node))
        {
            var place = list.Count;
            // Holds the place until the value comes, so that late references keep the written
            // order. A value type needs its default here, as its list cannot take null.
            list.Add(element.IsValueType ? Activator.CreateInstance(element) : null);
            Read(item, element, value => list[place] = value);
        }
        return list;
    }

    private IDictionary MakeTable(ContentNode node, Type type)
    {
        var (key, element) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        var table = (IDictionary)Activator.CreateInstance(type)!;
        // Keys come from names or attributes, which are texts, so the key type must have a text
        // reader.
        if (!ContentValues.TryFind(key, out var readKey))
            throw node.Error($"A {key.Name} cannot be a key");
        foreach (var child in node.Children)
        {
            // XML names cannot hold every key, so an item may carry it as an attribute.
            var named = child.Name == "item" ? child["key"] ?? throw child.Error("The item needs a key") : null;
            // The key is wrapped in a node with the child's place, so a bad key is reported on the
            // right line. If a key occurs twice, the value handed over last wins.
            var name = Convert(new ContentNode(child.File, child.Line, "key", named?.Text ?? child.Name), key, readKey)!;
            // <item key="a" value="3"/> stores 3, while <item key="a" damage="3"/> stores a record
            // made of what is left besides the key.
            var value = named == null ? child : child["value"] ?? Without(child, "key");
            Read(value, element, read => table[name] = read);
        }
        return table;
    }

    private IWrittenAsText MakeFromText(ContentNode node, Type type)
    {
        if (!type.IsAssignableTo(typeof(IWrittenAsText)) || type.IsAbstract)
            throw node.Error($"'{node.Text}' cannot be a {type.Name}");
        var target = (IWrittenAsText)Activator.CreateInstance(type, true)!;
        // Passes this binder along, so that values inside the text can be read with the same
        // references.
        target.ReadText(node, this);
        return target;
    }

    private object MakeRecord(ContentNode node, Type type)
    {
        // A child named type picks a more special class, unless the declared type has a stored
        // member of that name; then it is ordinary data.
        if (node["type"] is { Text: { } name } named && !StoredMembers.Of(type).Any(static member => member.Name == "type"))
        {
            var wanted = TypeNames.Find(name) ?? throw named.Error($"There is no type '{name}'");
            if (!wanted.IsAssignableTo(type))
                throw named.Error($"{name} is no {type.Name}");
            // Without the skip, Fill would look for a member named type in the chosen class.
            return Filled(wanted, node, "type");
        }
        return Filled(type, node);
    }

    private object Filled(Type type, ContentNode node, params ReadOnlySpan<string> skip)
    {
        // Interfaces count as abstract too, so a member declared as one needs the type named.
        if (type.IsAbstract)
            throw node.Error($"{type.Name} needs a type=\"...\" that says which kind it is");
        var target = Activator.CreateInstance(type, true) ?? throw node.Error($"{type.Name} cannot be made");
        (target as DataAsset)?.Reset();
        // Reset comes first so that authored values have the last word. AfterLoad follows the
        // fill, but references that were put off may still be missing then.
        Fill(target, node, skip);
        (target as IStoreNotices)?.AfterLoad();
        return target;
    }

    /// <summary>Children are items; a plain text lists them between commas.</summary>
    private static List<ContentNode> Items(ContentNode node) =>
        node.Children.Count > 0 || string.IsNullOrWhiteSpace(node.Text)
            ? node.Children
            : [.. node.Text.Split(',', StringSplitOptions.TrimEntries).Select(text => new ContentNode(node.File, node.Line, "item", text))];

    /// <summary>
    /// Builds a copy, so the authored tree stays as it was read, and keeps the line for errors.
    /// </summary>
    private static ContentNode Without(ContentNode node, string name)
    {
        var rest = new ContentNode(node.File, node.Line, node.Name, node.Text);
        rest.Children.AddRange(node.Children.Where(child => child.Name != name));
        return rest;
    }

    private static string Nearest(string name, StoredMember[] members)
    {
        // Fill compares names exactly, so a wrong case or a shortened or lengthened name fails;
        // for 'Speeds' this suggests 'speed'. The first match in member order is taken.
        var near = members.FirstOrDefault(member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)
            || member.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase) || name.StartsWith(member.Name, StringComparison.OrdinalIgnoreCase));
        return near == null ? "" : $"; did you mean '{near.Name}'?";
    }
}
