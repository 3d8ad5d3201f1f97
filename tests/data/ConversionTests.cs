/*
 * Checks the loose conversions that let settings and scripts hand over values of the wrong type,
 * and the way from a type's name to the type. ConvertToType changes the value in place through ref
 * and reports success; CanConvertToType and CanInvokeCastType judge by types alone, without a
 * value. TypeSearchUtils goes from name to type and back.
 */
using Vexo.ReflectionUtils;

namespace Tests.Data;

public class ConversionTests
{
    /// <summary>
    /// Fractions are cut off towards zero, so "2.7" gives 2 and -2.7 gives -2. Null becomes false
    /// for a bool but cannot become an int. NoValue as the third entry marks a conversion that must
    /// fail.
    /// </summary>
    public static TheoryData<object?, Type, object?> Conversions => new()
    {
        { "2.7", typeof(int), 2 },
        { "5f", typeof(float), 5f },
        { "12", typeof(double), 12.0 },
        { -2.7f, typeof(int), -2 },
        { null, typeof(bool), false },
        { null, typeof(string), null },
        { null, typeof(int), Jorn.V1_1.NoValue.Inst },
        { "Friday", typeof(DayOfWeek), DayOfWeek.Friday },
        { 5L, typeof(DayOfWeek), DayOfWeek.Friday },
        { "word", typeof(int), Jorn.V1_1.NoValue.Inst },
        { new List<int> { 1, 2 }, typeof(double[]), new[] { 1.0, 2.0 } },
    };

    [Theory]
    [MemberData(nameof(Conversions))]
    public void Loose_values_become_what_is_asked(object? value, Type type, object? expected)
    {
        // One expected value checks both results: on failure the method returns false and also
        // leaves NoValue in the variable, not the old value.
        Assert.Equal(expected is not Jorn.V1_1.NoValue, CastUtils.ConvertToType(ref value, type));
        Assert.Equal(expected, value);
    }

    /// <summary>
    /// Widening holds where no value can be lost: a negative short has no place in a ushort. A char
    /// also passes as a string.
    /// </summary>
    [Theory]
    [InlineData(typeof(int), typeof(long), true)]
    [InlineData(typeof(long), typeof(int), false)]
    [InlineData(typeof(char), typeof(string), true)]
    [InlineData(typeof(short), typeof(ushort), false)]
    public void Calls_widen_numbers(Type from, Type to, bool fits) => Assert.Equal(fits, CastUtils.CanInvokeCastType(from, to));

    /// <summary>
    /// A yes is no promise for a particular value: string to int is possible, yet "word" fails in
    /// the table above.
    /// </summary>
    [Theory]
    [InlineData(typeof(string), typeof(int), true)]
    [InlineData(typeof(int), typeof(IntRange), true)]
    [InlineData(typeof(int), typeof(GameObject), false)]
    public void Knows_beforehand_what_can_be_converted(Type from, Type to, bool can) => Assert.Equal(can, CastUtils.CanConvertToType(from, to));

    [Fact]
    public void A_function_of_a_number_serves_as_function_of_anything()
    {
        // .NET's delegate variance does not cover value types, so a plain cast from Func<int, int>
        // would fail; the result has to be boxed by a new function.
        object? function = new Func<int, int>(number => number + 1);
        Assert.True(CastUtils.ConvertToType(ref function, typeof(Func<int, object>)));
        Assert.Equal(3, ((Func<int, object>)function!)(2));
    }

    /// <summary>
    /// Short names, full names and other casing all lead to the type. Names of system types that
    /// open files or processes give null, as does a malformed name, which must not throw.
    /// </summary>
    [Theory]
    [InlineData("int", typeof(int))]
    [InlineData("System.Int32", typeof(int))]
    [InlineData("Int32", typeof(int))]
    [InlineData("INT", typeof(int))]
    [InlineData("gameobject", typeof(GameObject))]
    [InlineData("SyncPrimitiveData`1[System.Boolean]", typeof(SyncPrimitiveData<bool>))]
    [InlineData("System.Diagnostics.Process", null)]
    [InlineData("System.IO.File, System.Private.CoreLib", null)]
    [InlineData("broken[[", null)]
    public void Names_lead_to_types_of_the_game_alone(string name, Type? expected) => Assert.Equal(expected, TypeSearchUtils.GetType(name));

    [Fact]
    public void Printed_names_lead_back()
    {
        // A nested generic is among them because the names of its arguments must survive the trip
        // as well.
        foreach (var type in (Type[])[typeof(GamePrefs), typeof(SyncPrimitiveData<bool>), typeof(Dictionary<string, List<int>>)])
            Assert.Equal(type, TypeSearchUtils.GetType(TypeSearchUtils.GetTypeName(type)));
    }
}
