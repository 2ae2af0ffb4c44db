namespace ZazovaZido;

/// <summary>Reads files from the web.</summary>
public static class WebFile
{
    const string EmbeddedPng = "data:image/png;base64,";

    /// <summary>An address may hold the file itself, and nothing is sent then. A download that is too long fails.</summary>
    public static async Task<byte[]> Download(string address, int longest)
    {
        if (address.StartsWith(EmbeddedPng, StringComparison.Ordinal))
            return Convert.FromBase64String(address[EmbeddedPng.Length..]);
        using var client = new HttpClient { MaxResponseContentBufferSize = longest };
        return await client.GetByteArrayAsync(address);
    }
}
