/*
 * Picks render settings when the manager is established, applies them to the graphics device, and
 * later lets a server's reply replace them. Established reads the device's facts and looks them
 * up, which fills the two fields that the getters depend on. Step then keeps calling
 * SendDeviceInfoToServer, whose guards let one report through at a time and none after a success.
 * The upload runs as a coroutine and gives its answer to TakeReply, which swaps the detected
 * settings and applies them if automatic applying is still on.
 */
using System.Text.Json;
using Nimbar.Cloud;
using static Cloud.Rpc.CSDeviceQualitySettings;

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>
/// Chooses this device's render settings and quality class: first from the database, then from the answer to its report.
/// </summary>
public sealed class QualitySettingsManager : Singleton<QualitySettingsManager>
{
    public enum BenchmarkClassification { Low, Medium, High, VeryHigh }

    public bool AutoApplyRenderSettings = true;
    /// <summary>
    /// Lower bounds, each inclusive, that have to rise in this order because the classification
    /// tests the highest first.
    /// </summary>
    public int BenchmarkClassifyMedium = 16000, BenchmarkClassifyHigh = 30000, BenchmarkClassifyVeryHigh = 60000;
    public BinaryAsset? GrindleDatabaseAsset;
    public int MinutesBetweenDataSendRetries = 10;

    /// <summary>
    /// The first bars a second report while one is under way; the second ends reporting for this
    /// manager once a reply was accepted.
    /// </summary>
    bool reportRunning, reportSent;
    float lastAttempt;
    /// <summary>
    /// Both are null until Established has run, so getters that read a member of them must not be
    /// called earlier.
    /// </summary>
    DeviceRenderSettings detected = null!;
    DeviceSpecifications device = null!;

    /// <summary>A world that was given no manager gets one without a database.</summary>
    public static QualitySettingsManager instance =>
        Instance ?? World.Spawn(new(nameof(QualitySettingsManager))).Add(new QualitySettingsManager());

    /// <summary>
    /// Null until settings are applied, so it can differ from the detected ones when automatic
    /// applying is off.
    /// </summary>
    public DeviceRenderSettings? CurrentRenderSettings { get; private set; }

    protected override StepOrder Order => StepOrder.Services;

    public DeviceRenderSettings GetDetectedRenderSettings() => detected;
    public DevicePlatform GetPlatform() => device.SysDevicePlatform;
    public DeviceType GetDeviceType() => device.SysDeviceType;
    public string? GetDeviceModel() => device.SysDeviceModel;
    public int GetDeviceBenchmark() => detected.Benchmark;
    /// <summary>
    /// Integer division leaves a multiple of 250 above the figure: 3900 gives 4000, and an unknown
    /// 0 gives 250.
    /// </summary>
    public int GetSystemMemoryMegabytes() => (device.SysMemoryMegabytes + 250) / 250 * 250;
    public bool ApplyDetectedRenderSettings() => ApplyRenderSettings(detected);

    /// <summary>
    /// With the default bounds 30000 is High and 29999 Medium; the built-in benchmark of 200 is
    /// Low.
    /// </summary>
    public BenchmarkClassification GetDeviceBenchmarkClassification() =>
        detected.Benchmark >= BenchmarkClassifyVeryHigh ? BenchmarkClassification.VeryHigh
        : detected.Benchmark >= BenchmarkClassifyHigh ? BenchmarkClassification.High
        : detected.Benchmark >= BenchmarkClassifyMedium ? BenchmarkClassification.Medium
        : BenchmarkClassification.Low;

    public bool ApplyRenderSettings(DeviceRenderSettings? settings)
    {
        if (settings is null) return false;
        var graphics = GraphicsDevice.Current;
        graphics.Anisotropy =
            settings.AnisoLevel switch { 1 => Anisotropy.WhereAsked, 2 => Anisotropy.Everywhere, _ => Anisotropy.Off };
        // Rounds down to a sample count of 2, 4 or 8, so 3 gives 2 and 6 gives 4; any other level,
        // 1 included, gives 0.
        graphics.Samples = settings.AntialiasingLevel switch { 2 or 3 => 2, >= 4 and <= 7 => 4, 8 => 8, _ => 0 };
        graphics.ShaderDetail = settings.ShaderLod;
        graphics.TargetFrameRate = settings.HintMaxFps;
        CurrentRenderSettings = settings;
        return true;
    }

    public bool ForceSetRenderSettings(DeviceRenderSettings? settings)
    {
        // Keeps a later reply from the server from overriding the forced choice. Null changes
        // nothing, not even this flag.
        if (settings is not null) AutoApplyRenderSettings = false;
        return ApplyRenderSettings(settings);
    }

    /// <summary>Starts a report if one is due.</summary>
    public bool SendDeviceInfoToServer()
    {
        // With 10 minutes between tries, one at 100 seconds bars the next until after 700.
        if (reportRunning || reportSent || Time.RealNow <= lastAttempt + MinutesBetweenDataSendRetries * 60) return false;
        // Tested before lastAttempt is set, so waiting for the synchronisation doesn't use up a
        // retry interval.
        if (CloudServices.SynchroniseStatus != CloudServices.SyncStatus.Synchronised) return false;
        lastAttempt = Time.RealNow;
        reportRunning = true;
        Run(UploadDeviceInfo(DeviceInformationRetrieval.GetDeviceSpecifications()));
        return true;
    }

    protected override void Established()
    {
        // Puts the last try one whole interval before time 0, so the first report needn't wait for
        // it.
        lastAttempt = -60 * MinutesBetweenDataSendRetries;
        device = DeviceInformationRetrieval.GetDeviceSpecifications();
        detected = DeviceDatabaseAccessor.GetRenderSettings(DeviceDatabaseAccessor.ReadDatabase(GrindleDatabaseAsset), device);
        // The lookup above is done even so, because the getters and the classification need its
        // result.
        if (!AutoApplyRenderSettings) return;
        Log.Info("Setting AutoQualitySettings: " + detected.ToDebugString());
        Log.Info("AutoqualitySettings local GetDeviceBenchmarkClassification() == " + GetDeviceBenchmarkClassification());
        ApplyDetectedRenderSettings();
    }

    protected override void Step() => SendDeviceInfoToServer();

    IEnumerator<Wait> UploadDeviceInfo(DeviceSpecifications facts)
    {
        var report = RpcRequestPutDeviceInfo.FromDeviceInfo(facts) with { MeasuredBenchmark = GraphicsDevice.Current.Benchmark };
        using var call = new RPC<RpcRequestPutDeviceInfo>(
            kRpcClassName, kRpcMethodPutDeviceInfo, report, RpcJson.Default.RpcRequestPutDeviceInfo);
        // Without a connection there is nothing to wait for, and the null goes to the same branch
        // as a failed call.
        var connection = call.TryConnect();
        if (connection is not null) yield return Wait.For(connection);
        if (connection is null || call.IsAnyError) Log.Info("DeviceServerComms.UploadDeviceInfo Upload of Device Info Errored!");
        else TakeReply(call.JSONResponse ?? "");
        // Reached after success and failure alike; otherwise a failed upload would block every
        // retry.
        reportRunning = false;
    }

    void TakeReply(string json)
    {
        Log.Info("DeviceServerComms.UploadDeviceInfo Upload of Device Info Response = " + json);
        try
        {
            // An unsuccessful reply leaves reportSent false, so another report goes out after the
            // interval.
            if (JsonSerializer.Deserialize(json, RpcJson.Default.RpcResponsePutDeviceInfo) is not { Success: true } reply) return;
            // The throw comes before the assignment, so a reply without settings leaves the
            // detected ones in place.
            detected = reply.RenderSettings?.ToDeviceRenderSettings() ?? throw new JsonException("The reply has no settings.");
            if (AutoApplyRenderSettings) ApplyDetectedRenderSettings();
            reportSent = true;
            Log.Info("DeviceServerComms.UploadDeviceInfo DeviceID = " + reply.DeviceID);
        }
        catch (JsonException fault)
        {
            Log.Warning("QualitySettingsManager: UploadDeviceInfo Rpc exceptioned: " + fault.Message);
        }
    }
}
