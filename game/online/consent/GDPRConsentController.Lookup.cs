/*
 * Looks up on the web whether the player is in the EU and writes the answer into the consent
 * record. The controller's Step calls LookUpWhenDue, which starts LookUp as a coroutine; that
 * waits for Download, lets Parse read the reply and saves the result. While a location is forced
 * or assumed no request is made, and Fetch puts that location into the record instead.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZazovaZido;

// Where the player is, as a service on the web tells it. The address of a request carries the key and is never logged.
public sealed partial class GDPRConsentController
{
    sealed record CSLocationData(bool Success, [property: JsonPropertyName("is_eu")] bool IsEU);

    [JsonSerializable(typeof(CSLocationData))]
    sealed partial class LocationJson : JsonSerializerContext;

    const int LongestReply = 64 * 1024;

    /// <summary>Scheme and host of the service. Without one nothing is sent, and everybody is asked.</summary>
    public string LocationService = "";
    public string AccessKey = "";
    public int SecondsBetweenEuRefresh = 86400, SecondsBetweenEuAttempts = 3600;

    /// <summary>
    /// Negative infinity makes the first lookup due at once.
    /// </summary>
    float _timeLastEURefresh = float.NegativeInfinity, _timeLastEUAttempt = float.NegativeInfinity;

    public bool IsLookingUp { get; private set; }

    DebugLocation AssumedLocation =>
        DebugForceLocation && DebugForceLocationValue != DebugLocation.ActualLocation ? DebugForceLocationValue
        : LocationService == "" ? DebugLocation.InEurope
        : DebugLocation.ActualLocation;

    static async Task<string> Download(string address)
    {
        // A reply over the limit makes GetAsync throw, which LookUp sees as a failed request.
        using var client = new HttpClient { MaxResponseContentBufferSize = LongestReply };
        using var reply = await client.GetAsync(address);
        return await reply.Content.ReadAsStringAsync();
    }

    static CSLocationData? Parse(string reply)
    {
        try
        {
            var location = JsonSerializer.Deserialize(reply, LocationJson.Default.CSLocationData);
            if (location is null) Log.Error("Failed to deserialize JSON data for GDPR - a null object was generated.");
            return location;
        }
        catch (JsonException fault)
        {
            Log.Error("Failed to deserialize JSON data for GDPR - due to an exception:" + fault.Message);
            return null;
        }
    }

    void LookUpWhenDue()
    {
        if (IsLookingUp || AssumedLocation != DebugLocation.ActualLocation) return;
        // After a success the next lookup waits 86400 seconds. A failure moves only the time of
        // the attempt, so the next try comes after 3600.
        if (Time.RealNow - _timeLastEURefresh < SecondsBetweenEuRefresh) return;
        if (Time.RealNow - _timeLastEUAttempt >= SecondsBetweenEuAttempts) Run(LookUp());
    }

    IEnumerator<Wait> LookUp()
    {
        _timeLastEUAttempt = Time.RealNow;
        IsLookingUp = true;
        var request = Download($"{LocationService}/csuserlocation?access_key={Uri.EscapeDataString(AccessKey)}&data=is_eu");
        yield return Wait.Until(() => request.IsCompleted);
        IsLookingUp = false;
        // Completion is checked first, so reading Result neither blocks nor throws.
        if (!request.IsCompletedSuccessfully || Parse(request.Result) is not { Success: true } location) yield break;

        _timeLastEURefresh = Time.RealNow;
        // Read only after the wait, since a reload meanwhile drops the cached record.
        if (Record is not { } data) yield break;
        if (location.IsEU) data.SetInEU();
        else data.SetNotInEU();
        SaveData();
    }
}
