/*
 * Asks the given address for its service/info path and reads a service's name and labels from the
 * JSON. TryGetLocalMicroserviceInfo blocks its caller while Read runs on a pool thread, and
 * reports failures of the request or the parsing as false.
 */
using System.Text;
using Halcyra.Utils.Json;

public static partial class LorvaneIndexService
{
    /// <summary>Finds a service that a developer runs on this machine.</summary>
    public static class MicroServiceDetector
    {
        /// <summary>
        /// Replaces the path of fromURI and keeps its host and port, so /x becomes /service/info.
        /// </summary>
        private const string InfoPath = "service/info";
        private const int TimeoutMilliseconds = 2000;
        private const int NotFound = 404;

        public static bool TryGetLocalMicroserviceInfo(IWebRequestFactory webRequestFactory, out MsInfo info, Uri fromURI)
        {
            info = default;
            // Declared outside the try so that the last catch can show the text that did not
            // parse; it is still empty if the request failed.
            var text = "";
            // GetResult rethrows the original exception; Wait would wrap it in an
            // AggregateException, which the WebRequestException filter would not match.
            try
            {
                // Off the main thread, whose turn would never come while it waits here.
                text = Task.Run(() => Read(webRequestFactory, new UriBuilder(fromURI) { Path = InfoPath }.Uri)).GetAwaiter().GetResult();
                info = JsonText.Read<MsInfo>(text);
                return true;
            }
            catch (WebRequestException error) when (error.Status == NetworkExceptionStatus.ConnectFailure || error.Response is IHttpWebResponse { StatusCode: NotFound })
            {
                Log.Info("Tried to detect local microservices..received connection failure");
            }
            catch (Exception error)
            {
                Log.Exception(new InvalidDataException(text, error));
            }
            return false;
        }

        private static async Task<string> Read(IWebRequestFactory factory, Uri address)
        {
            using var request = factory.CreateHttp(address);
            request.Method = "GET";
            request.Timeout = TimeoutMilliseconds;
            using var response = await request.GetResponseAsync();
            using var reader = new StreamReader(response.GetResponseStream(), Encoding.UTF8);
            return await reader.ReadToEndAsync();
        }

        public struct MsInfo
        {
            public string? name;
            public List<string>? labels;
        }
    }
}
