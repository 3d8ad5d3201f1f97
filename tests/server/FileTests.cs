using Server;

namespace Tests;

public sealed class FileTests : IDisposable
{
    private readonly BackendFixture game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("/files/cards/ace%20one.png", 200)]
    [InlineData("/files/cards", 404)]
    [InlineData("/files/..%2fkeys.json", 404)]
    [InlineData("/files//etc/hostname", 404)]
    public void OnlyFilesOfTheFolderAreServed(string target, int status)
    {
        var folder = Path.Combine(game.Backend.Options.DataFolder, "files");
        Directory.CreateDirectory(Path.Combine(folder, "cards"));
        File.WriteAllText(Path.Combine(folder, "cards", "ace one.png"), "picture");
        using var backend = new Backend(game.Backend.Options with { FilesFolder = folder });
        Assert.Equal(status, backend.Answer(new Request("GET", new Uri(Backend.Host), target)).Status);
    }
}
