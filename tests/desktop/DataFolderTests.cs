using Desktop;

namespace Tests.Desktop;

public sealed class DataFolderTests
{
    [Theory]
    [InlineData(null, null, "Lorvane")]
    [InlineData(null, "https://play.example", "play.example-443")]
    [InlineData(null, "http://[::1]:8080", "..1-8080")]
    [InlineData("mine", "https://play.example", "mine")]
    public void EachServerHasAFolderUnlessThePlayerNamesOne(string? wanted, string? backend, string expected) =>
        Assert.Equal(expected, Path.GetFileName(DataFolder.PlaceOf(wanted, backend == null ? null : new Uri(backend))));
}
