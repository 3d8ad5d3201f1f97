/*
 * Evaluates a bracket pair `[...]` and turns it into an element, a new array, an array type or one
 * member of a waiting group. ReadIndex evaluates the indexes, moves position on and picks the case
 * from isNew, value and type, in that order. Elements go through SetPlace, which remembers where
 * they came from so that an assignment can write there; new arrays and array types replace the
 * current value directly.
 */
using System.Collections;
using System.Reflection;

namespace Jorn.V1_1;

internal sealed partial class Evaluation
{
    private static readonly PropertyInfo ItemOfList = typeof(IList).GetProperty("Item")!;

    private void ReadIndex()
    {
        var closing = ClosingBracket(position, '[', ']');
        var (index, _) = Split(EvalArgs(position + 1, closing));
        // Must come before the cases below, since CreateArray looks for a `{` from here and
        // SetPlace for an `=`.
        position = closing + 1;
        if (isNew)
            CreateArray(index);
        else if (value is Array array && index.Length > 0)
            ReadElement(array, Array.ConvertAll(index, ToNumber));
        else if (value is IList list && index.Length > 0)
            ReadElement(list, ToNumber(index[0]));
        else if (type != null)
            ReadIndexedProperty(index);
    }

    private void ReadElement(Array array, int[] index) =>
        SetPlace(new TargetAndMemberInfo(array, null, [.. index]), array.GetType().GetElementType()!, () => array.GetValue(index));

    private void ReadElement(IList list, int index) =>
        SetPlace(new TargetAndMemberInfo(list, ItemOfList, [index]), typeof(object), () => list[index]);

    private void CreateArray(object?[] lengths)
    {
        var element = type ?? typeof(object);
        var values = new List<object?>();
        if (NextToken(position) is var next && next < end && command[next] == '{')
        {
            var closing = ClosingBracket(next, '{', '}');
            values.AddRange(EvalArgs(next + 1, closing, element).Select(static argument => argument.Value));
            position = closing + 1;
        }
        // Given lengths win over the values: `new int[3] {1, 2}` leaves the last element 0, and
        // values beyond the length are dropped. Without lengths, the values are counted.
        var array = Array.CreateInstance(element, lengths.Length > 0 ? Array.ConvertAll(lengths, ToNumber) : [values.Count]);
        if (array.Rank == 1)
            for (var i = 0; i < Math.Min(array.Length, values.Count); i++)
                array.SetValue(values[i], i);
        SetValue(array);
    }

    /// <summary>
    /// Needs a type. A matching indexer comes first; then empty brackets make an array type, as in
    /// `int[]`; then a number picks from the candidates, so `Foo[1]` gives the second overload of
    /// Foo.
    /// </summary>
    private void ReadIndexedProperty(object?[] index)
    {
        var candidates = members ?? FindMembers("Item");
        var property = candidates.OfType<PropertyInfo>().FirstOrDefault(one => one.GetIndexParameters() is { Length: > 0 } parameters
            && ReflectionUtil.DoesMethodMatchArgsDirect(parameters, index, false));
        if (property != null)
            SetPlace(new TargetAndMemberInfo(value, property, index), property.PropertyType, () => Read(property, index));
        else if (index.Length == 0)
            SetType(type!.MakeArrayType());
        else if (index[0] is int number && number >= 0 && number < candidates.Count)
            SetValue(candidates[number]);
        else
            Fail();
    }

    /// <summary>A key that is not there gives the default value, and a line in the log.</summary>
    private object? Read(PropertyInfo property, object?[] index)
    {
        try
        {
            // Runs before SetPlace stores the result, so value and isStatic still describe the
            // owner.
            return property.GetValue(isStatic ? null : value, BindingFlags.DoNotWrapExceptions, null, index, null);
        }
        catch (Exception exception) when (!ReflectionUtil.Eval_allowThrow)
        {
            Log.Exception(new InvalidOperationException($"{property.Name}[\"{index[0] ?? "?"}\"]", exception));
            return ReflectionUtil.BuiltinOperators.Keywords.@default(property.PropertyType);
        }
    }

    /// <summary>
    /// Throws where no conversion to int exists, instead of ending the evaluation through Fail.
    /// </summary>
    private static int ToNumber(object? index) =>
        CastUtils.ConvertToType(ref index, typeof(int)) ? (int)index! : throw new ArgumentException($"{index} is no index");
}
