/*
 * Follows pictures named by an address from a backend into the cache on disk and onto the screen,
 * and checks what happens when the network, the file or the component goes away. The constructor
 * writes a picture of 20 by 12 into the folder that the server offers and leads the game's
 * requests to that server. Show and Make build the components, and the game is then stepped until
 * a handle is null or a callback has come. Sent notes each request and refuses it while isOffline
 * is set, so the length of asked tells what came from the cache.
 */
using Server;
using Tests.Framework;

namespace Tests.Downloads;

/// <summary>Pictures that are named by an address, with the server that has them near, far and gone.</summary>
public sealed class PictureAddressTests : IDisposable
{
    private const string Address = Backend.Host + "/files/star.png";

    private readonly BackendFixture backend = new();
    private readonly GameHost game = new(static services =>
    {
        // The clock is a proxy that answers with SetTime.Now, so a test can let minutes pass
        // without waiting.
        services.AddFactory<ITimeUtils>(static _ => System.Reflection.DispatchProxy.Create<ITimeUtils, SetTime>());
        services.AddFactory<ISceneHelperWrapper>(static _ => new SceneHelperWrapper());
        services.Add<IUrlToUIImageSpriteMemoryCache, UrlToUIImageSpriteMemoryCache>();
        services.AddFactory<IPortraitUrlToUIImageQueueManager>(static _ => new PortraitUrlToUIImageQueueManager());
    });

    private readonly string folder;
    /// <summary>
    /// Read before the constructor's body sets another folder, so Dispose can put the usual one
    /// back.
    /// </summary>
    private readonly string usualFolder = Application.DataFolder;
    private readonly Backend server;
    private readonly List<string> asked = [];
    private bool isOffline;

    public PictureAddressTests()
    {
        folder = backend.NewFolder();
        Application.DataFolder = backend.NewFolder();
        GameContent.Open();
        WritePicture("star.png", 20, 12);
        server = new Backend(backend.Backend.Options with { DataFolder = backend.NewFolder(), FilesFolder = folder });
        // Set after the server exists. Dispose takes the door away first, and then ends the game
        // and the server.
        NetworkDoor.Handler = new BackendDoor(server) { InStep = true, Weather = Sent };
    }

    private string CacheFile => UrlToUIImage.GetCachePath(Address);

    public void Dispose()
    {
        NetworkDoor.Handler = new RealNetwork();
        game.Dispose();
        server.Dispose();
        backend.Dispose();
        Application.DataFolder = usualFolder;
    }

    [Fact]
    public void A_picture_is_fetched_once_and_shown_without_network_from_then_on()
    {
        var first = Show(Address);
        game.StepUntil(() => first.handle == null);
        Assert.Equal((20, Address), (first.ImageWidth, first.currentUrl));
        Assert.True(UrlToUIImage.IsImageAlreadyPrecached(Address, 7));

        // Offline, the second picture can come from nowhere but the cache.
        isOffline = true;
        var second = Show(Address);
        game.StepUntil(() => second.handle == null);
        Assert.Equal(20, second.ImageUI!.Sprite!.Texture.Width);

        isOffline = false;
        // The spoiled file is found out when it is read, which leaves one exception, and the
        // picture is fetched anew. With the first fetch that makes two requests; the second
        // picture made none.
        File.WriteAllText(CacheFile, "damaged");
        var third = Show(Address);
        game.StepUntil(() => third.handle == null);
        Assert.Equal(20, third.ImageWidth);
        Assert.Equal(2, asked.Count);
        Assert.Single(game.Exceptions);
    }

    [Fact]
    public void A_picture_that_never_comes_leaves_its_place_to_the_next()
    {
        isOffline = true;
        var picture = Show(Address);
        // Asking again for the address that is already under way returns the running download and
        // begins no other.
        Assert.Same(picture.DownloadImage(Address), picture.handle);
        picture.DownloadImage("content:hud/coin");
        game.StepUntil(() => picture.currentUrl == "content:hud/coin");
        Assert.Equal(Resources.Load<Sprite>("hud/coin"), picture.ImageUI!.Sprite);
        // By the time the coin is shown, the star has been tried three times in vain; the coin
        // itself comes from the game's own content.
        Assert.Equal(3, asked.Count);

        // The game's own pictures stay when the component that showed them goes.
        SceneHelper.Destroy(picture.GameObject);
        game.Step();
        Assert.True(Resources.Load<Sprite>("hud/coin").Texture.Exists());
    }

    /// <summary>A panel shows one announcement after the other.</summary>
    [Fact]
    public void A_late_picture_does_not_stand_where_another_is_wanted_or_none()
    {
        var picture = Make<UrlToUIImage>();
        var (state, widths) = (new UrlToImgState(picture), new List<int>());
        state.onFinishedImageDownload = widths.Add;
        // The second wish overtakes the first before a step is taken. The end must be told once,
        // and for the coin alone.
        state.DownloadOrSetDefault(Address);
        state.DownloadOrSetDefault("content:hud/coin");
        game.StepUntil(() => picture.handle == null && !state.IsDownloading);
        Assert.Equal(("content:hud/coin", 1), (picture.currentUrl, widths.Count));

        state.DownloadOrSetDefault(Address + "?other");
        // An empty address wants no picture, so the one asked for just before must not appear when
        // it arrives.
        state.DownloadOrSetDefault("");
        game.StepUntil(() => picture.handle == null);
        Assert.Null(picture.ImageUI!.Sprite);
    }

    [Theory]
    [InlineData(UrlToCachedImage.ResizeOption.None, 20)]
    [InlineData(UrlToCachedImage.ResizeOption.ResizeWhenBigger, 10)]
    public void A_large_picture_is_kept_as_small_as_it_is_shown(UrlToCachedImage.ResizeOption option, int shownWidth)
    {
        var picture = Make<UrlToUIImage>();
        (picture.resizeOption, picture.width, picture.height) = (option, 10, 6);
        picture.DownloadImage(Address);
        game.StepUntil(() => picture.handle == null);
        Assert.Equal((shownWidth, shownWidth), (picture.ImageWidth, ImageFile.Decode(File.ReadAllBytes(CacheFile)).Width));
    }

    [Fact]
    public void An_object_of_the_world_shows_a_picture_and_looks_as_before_without_it()
    {
        var sign = new GameObject("Sign").AddComponent<MeshRenderer>();
        var picture = sign.GameObject.AddComponent<UrlToImage>();
        var before = sign.Material;
        picture.url = Address;
        game.StepUntil(() => picture.currentUrl == Address && picture.handle == null);
        // The old material has stayed without a texture, so the picture was put on another one.
        // That is why the old one can come back unchanged when the component goes.
        Assert.Equal((20, null), (sign.Material.Texture!.Width, before.Texture));
        SceneHelper.Destroy(picture);
        game.Step();
        Assert.Same(before, sign.Material);
    }

    [Fact]
    public void Rows_with_the_same_portrait_share_one_download()
    {
        var sprites = new List<Sprite>();
        var errors = new List<string>();
        // ToList matters here: without it, each pass over the rows would make new components.
        var rows = Enumerable.Range(0, 3).Select(_ => Make<PortraitUrlToUIImage>()).ToList();
        foreach (var row in rows)
            row.GetSprite(Address, sprites.Add, errors.Add, row);
        game.StepUntil(() => sprites.Count == 3);
        Assert.Single(sprites.Distinct());
        Assert.Single(asked);

        // The other query makes an address that isn't in the cache yet. Its failure must not be
        // remembered, as the same address succeeds once the network is back.
        isOffline = true;
        rows[0].GetSprite(Address + "?other", sprites.Add, errors.Add, rows[0]);
        game.StepUntil(() => errors.Count == 1);
        isOffline = false;
        rows[0].GetSprite(Address + "?other", sprites.Add, errors.Add, rows[0]);
        game.StepUntil(() => sprites.Count == 4);
    }

    [Fact]
    public void A_portrait_stays_while_one_of_its_rows_does()
    {
        var sprites = new List<Sprite>();
        var rows = Enumerable.Range(0, 2).Select(_ => Make<PortraitUrlToUIImage>()).ToList();
        foreach (var row in rows)
            row.GetSprite(Address, sprites.Add, null, row);
        game.StepUntil(() => sprites.Count == 2);
        foreach (var (row, stays) in new[] { (rows[0], true), (rows[1], false) })
        {
            SceneHelper.Destroy(row.GameObject);
            game.Step();
            // Five minutes pass and the cache is asked for another name, which gives it the time
            // and an occasion to drop what nobody uses. The sprite survives this while the second
            // row exists, and goes after that row has gone.
            SetTime.Now += TimeSpan.FromMinutes(5);
            Services.Of<IUrlToUIImageSpriteMemoryCache>().GetSprite("another", null);
            game.Step();
            Assert.Equal(stays, sprites[1].Exists());
        }
    }

    [Fact]
    public void A_picture_for_later_is_kept_as_it_came()
    {
        var news = new List<string>();
        UrlToUIImage.PreCacheImage(Address, 7, () => news.Add("there"), () => news.Add("failed"), "test");
        game.StepUntil(() => news.Count == 1);
        Assert.Equal(File.ReadAllBytes(Path.Combine(folder, "star.png")), File.ReadAllBytes(CacheFile));
        // Offline, the kept address still succeeds and the unknown one fails. A callback that
        // isn't wanted may be null.
        isOffline = true;
        UrlToUIImage.PreCacheImage(Address, 7, () => news.Add("there"), null, "test");
        UrlToUIImage.PreCacheImage(Address + "?other", 7, null, () => news.Add("failed"), "test");
        game.StepUntil(() => news.Count == 3);
        Assert.Equal(["there", "there", "failed"], news);

        // No address may name a file of the player's, and no picture counts as kept that could not be written.
        isOffline = false;
        UrlToUIImage.PreCacheImage(new Uri(CacheFile).AbsoluteUri, 7, () => news.Add("there"), () => news.Add("forbidden"), "test");
        game.StepUntil(() => news.Count == 4);
        // The target lies below a path that is a file, so no folder can be there and the writing
        // fails, although the picture itself can be fetched.
        new UrlImagePreCacheService(UpdateMgr.Inst).PreCacheImage($"{Address}?unkept", Path.Combine(CacheFile, "below a file.png"),
            () => news.Add("there"), () => news.Add("unkept"), 7, "test");
        game.StepUntil(() => news.Count == 5);
        Assert.Equal(["forbidden", "unkept"], news[3..]);
    }

    [Fact]
    public void Many_pictures_for_later_come_one_after_another_though_one_fails()
    {
        var (service, there, failed) = (new UrlImagePreCacheService(UpdateMgr.Inst), 0, 0);
        // The query makes six different addresses of one file, and the third leads to a file that
        // doesn't exist.
        for (var i = 0; i < 6; i++)
            service.PreCacheImage(i == 2 ? Backend.Host + "/files/none.png" : $"{Address}?{i}", Path.Combine(folder, $"kept {i}.png"),
                () => there++, () => failed++, 7, "test");
        // Checked before the game is stepped: six orders have led to no more than two requests.
        Assert.InRange(asked.Count, 0, 2);
        game.StepUntil(() => there + failed == 6);
        Assert.Equal((5, 1, 5), (there, failed, Directory.GetFiles(folder, "kept *").Length));
    }

    private UrlToUIImage Show(string address)
    {
        var picture = Make<UrlToUIImage>();
        picture.DownloadImage(address);
        return picture;
    }

    private static T Make<T>() where T : UrlToUIImage, new()
    {
        var place = new GameObject("Picture");
        // The Image is added first, so that it is there when the component that shows pictures in
        // it arrives.
        place.AddComponent<Image>();
        return place.AddComponent<T>();
    }

    private void WritePicture(string name, int width, int height) =>
        File.WriteAllBytes(Path.Combine(folder, name), ImageFile.EncodePng(width, height, new byte[width * height * 4]));

    private Trouble? Sent(Request request)
    {
        // Noted before the refusal, so tries without a network count as well.
        asked.Add(request.Path);
        return isOffline ? Trouble.NoConnection : null;
    }

    /// <summary>Asked for nothing but the time.</summary>
    public class SetTime : System.Reflection.DispatchProxy
    {
        public static DateTime Now { get; set; } = new(2027, 1, 1);

        /// <summary>
        /// Whatever is called gets a DateTime, so a method of the interface that returns another
        /// type would fail. Now is static and keeps its value from one test to the next.
        /// </summary>
        protected override object? Invoke(System.Reflection.MethodInfo? method, object?[]? arguments) => Now;
    }
}
