/*
 * Finds render settings for a device by querying the tables of a database. ReadDatabase defines
 * and fills the tables; GetRenderSettings then hands the database to LookUp, which picks queries
 * by platform. An Apple model or a graphics chip's name is first parsed with patterns from the
 * tables, and what comes out is the key for an exact query, then a nearest one. The platform's
 * default row comes next and the built-in settings last. A query returns null when it has no
 * answer, which is what lets the steps chain with ??.
 */
using System.Text.RegularExpressions;
using TollmarkPackages.GrindleDb;

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>Looks a device up in the device database, from the most specific answer to the most general.</summary>
public static class DeviceDatabaseAccessor
{
    /// <summary>
    /// GpuModel is the second group of the vendor's pattern, so it is an empty string when that
    /// group took no part in the match.
    /// </summary>
    public sealed record GpuInfo(int GpuVendorId, string? GpuVendorName, string? GpuModel);
    public sealed record AppleDeviceInfo(int DeviceId, int Generation, int Version);

    const string GpuDetection = "android_gpu_type_detection_regex", GpuSettings = "android_gpu_render_settings";
    const string AppleDetection = "apple_device_type_detection_regex", AppleSettings = "apple_device_render_settings";
    const string DeviceSettings = "device_specific_render_settings", PlatformSettings = "platform_default_render_settings";

    /// <summary>
    /// Confidence 0 ranks this below every answer from the tables, which carry 10 to 90. Benchmark
    /// and shader LOD are 200, anisotropy and antialiasing 0, shadows off, and the frame rate 30.
    /// </summary>
    public static DeviceRenderSettings GetBuiltInDefaults() => new("Builtin", "<built-in>", 0, 200, 200, 0, 0, false, 30);

    /// <summary>
    /// Without an asset the tables are defined but nothing is read, and the lookup can still run.
    /// </summary>
    public static GrindleDatabase ReadDatabase(BinaryAsset? asset)
    {
        var database = new GrindleDatabase();
        database.DefineTable(new GrindleDatabaseTable<DbTableAndroidGpuDetectionRegex>(GpuDetection));
        database.DefineTable(new GrindleDatabaseTable<DbTableAndroidGpuRenderSettings>(GpuSettings));
        database.DefineTable(new GrindleDatabaseTable<DbTableAppleDeviceDetectionRegex>(AppleDetection));
        database.DefineTable(new GrindleDatabaseTable<DbTableAppleDeviceRenderSettings>(AppleSettings));
        database.DefineTable(new GrindleDatabaseTable<DbTableDeviceSpecificRenderSettings>(DeviceSettings));
        database.DefineTable(new GrindleDatabaseTable<DbTablePlatformDefaultRenderSettings>(PlatformSettings));
        if (asset is not null) database.ReadFromFile(asset);
        return database;
    }

    public static DeviceRenderSettings GetRenderSettings(GrindleDatabase deviceDatabase, DeviceSpecifications device)
    {
        // The patterns and the numbers they capture are data: a malformed pattern throws
        // ArgumentException, and int.Parse throws the other two on a group that is empty or too
        // large. Such a row costs the device its database answer but doesn't stop the caller.
        // Other exceptions pass through.
        try { return deviceDatabase.LookUp(device) ?? GetBuiltInDefaults(); }
        catch (Exception fault) when (fault is ArgumentException or FormatException or OverflowException)
        {
            Log.Warning(fault.ToString());
            return GetBuiltInDefaults();
        }
    }

    /// <summary>
    /// Null text or a null pattern counts as no match, so rows with an empty column are passed over
    /// instead of throwing.
    /// </summary>
    static Match? Matching(string? text, string? pattern) =>
        text is not null && pattern is not null && Regex.Match(text, pattern, RegexOptions.IgnoreCase) is { Success: true } match
            ? match
            : null;

    /// <summary>
    /// The number must be in the pattern's second group. No match, a missing group or text that
    /// isn't an int gives null, not 0, so that it can't pass for a real model number.
    /// </summary>
    static int? ModelNumber(string? model, string? pattern) =>
        int.TryParse(Matching(model, pattern)?.Groups[2].Value, out int number) ? number : null;

    extension(GrindleDatabase database)
    {
        // Takes the highest tier that doesn't exceed the one asked for: with rows for 0, 1 and 3,
        // tier 2 gets row 1. MaxBy gives null when no row qualifies, and so does the method.
        public DeviceRenderSettings? QueryPlatformDefaultSettings(DevicePlatform platform, int hardwareTier) =>
            database.Rows<DbTablePlatformDefaultRenderSettings>(PlatformSettings)
                .Where(row => row.Platform == platform.ToString() && row.HardwareTier >= 0 && row.HardwareTier <= hardwareTier)
                .MaxBy(row => row.HardwareTier) is { } best
                    ? best.ToSettings($"Platform:{platform}-{best.HardwareTier}", 10)
                    : null;

        // The first row whose pattern matches wins, so the order of rows in the table matters
        // where patterns overlap.
        public GpuInfo? QueryAndroidGpuInfo(string? gpuName) => (
            from row in database.Rows<DbTableAndroidGpuDetectionRegex>(GpuDetection)
            let match = Matching(gpuName, row.GpuVendorRegex)
            where match is not null
            select new GpuInfo(row.GpuVendorId, row.GpuVendorName, match.Groups[2].Value)).FirstOrDefault();

        // Platform, vendor and chip model must match exactly; only the device's own name is
        // compared without regard to case.
        public DeviceRenderSettings? QueryDeviceSpecificRenderSettings(DevicePlatform platform, string? deviceBrandAndModel,
            GpuInfo gpu) => (
            from row in database.Rows<DbTableDeviceSpecificRenderSettings>(DeviceSettings)
            where row.Platform == platform.ToString() && row.GpuModel == gpu.GpuModel && row.GpuVendorId == gpu.GpuVendorId
            where string.Equals(row.DeviceBrandAndModel, deviceBrandAndModel, StringComparison.OrdinalIgnoreCase)
            select row.ToSettings($"Device:{platform}-{row.SettingsName}-{gpu.GpuVendorName}-{gpu.GpuModel}", 80))
                .FirstOrDefault();

        public DeviceRenderSettings? QueryAndroidExactGpuRenderSettings(GpuInfo gpu) =>
            database.QueryAndroidGpuRenderSettings(gpu.GpuVendorId, gpu.GpuVendorName, gpu.GpuModel, 60);

        // Each row's own pattern reads a number from both the wanted model and the row's model; if
        // either is missing the difference is null and the row drops out. For a wanted 530, rows
        // 505 and 540 differ by 25 and 10, so 540 wins. The sort is stable, so of two equally near
        // rows the earlier is taken.
        public DeviceRenderSettings? QueryAndroidNearestGpuRenderSettings(GpuInfo gpu) => (
            from row in database.Rows<DbTableAndroidGpuRenderSettings>(GpuSettings)
            where row.GpuVendorId == gpu.GpuVendorId
            let wanted = ModelNumber(gpu.GpuModel, row.GpuNearMatcherRegex)
            let difference = wanted - ModelNumber(row.GpuModel, row.GpuNearMatcherRegex)
            where difference is not null
            orderby Math.Abs(difference.Value)
            select database.QueryAndroidGpuRenderSettings(gpu.GpuVendorId, gpu.GpuVendorName, row.GpuModel, 30)).FirstOrDefault();

        // Shared by the exact and nearest queries, which differ in the confidence they pass: 60
        // and 30.
        public DeviceRenderSettings? QueryAndroidGpuRenderSettings(int vendorId, string? vendorName, string? gpuModel,
            int confidenceLevel) =>
            database.Rows<DbTableAndroidGpuRenderSettings>(GpuSettings)
                .FirstOrDefault(row => row.GpuVendorId == vendorId && row.GpuModel == gpuModel)
                ?.ToSettings($"Gpu:{vendorName}-{gpuModel}", confidenceLevel);

        // Unlike ModelNumber this uses int.Parse, so a pattern that matches without digits in
        // groups 2 and 3 throws; GetRenderSettings catches that, a direct caller has to do so
        // itself.
        public AppleDeviceInfo? QueryAppleDeviceInfo(string? deviceName) => (
            from row in database.Rows<DbTableAppleDeviceDetectionRegex>(AppleDetection)
            let match = Matching(deviceName, row.DeviceRegex)
            where match is not null
            select new AppleDeviceInfo(row.DeviceId, int.Parse(match.Groups[2].Value), int.Parse(match.Groups[3].Value)))
                .FirstOrDefault();

        public DeviceRenderSettings? QueryAppleExactDeviceRenderSettings(AppleDeviceInfo device) =>
            database.QueryAppleDeviceRenderSettings(device.DeviceId, device.Generation, device.Version, 90);

        // Neither number may exceed the device's. For a device 10,3 the rows 9,3 and 10,1 qualify
        // and 10,6 doesn't; generation is sorted first, so 10,1 wins.
        public DeviceRenderSettings? QueryAppleNearestDeviceRenderSettings(AppleDeviceInfo device) => (
            from row in database.Rows<DbTableAppleDeviceRenderSettings>(AppleSettings)
            where row.DeviceId == device.DeviceId && row.Generation >= 1 && row.Generation <= device.Generation
            where row.Version >= 1 && row.Version <= device.Version
            orderby row.Generation descending, row.Version descending
            select database.QueryAppleDeviceRenderSettings(row.DeviceId, row.Generation, row.Version, 30)).FirstOrDefault();

        public DeviceRenderSettings? QueryAppleDeviceRenderSettings(int deviceId, int generation, int version,
            int confidenceLevel) => (
            from row in database.Rows<DbTableAppleDeviceRenderSettings>(AppleSettings)
            where row.DeviceId == deviceId && row.Generation == generation && row.Version == version
            select row.ToSettings($"Device:Apple-{row.SettingsName}", confidenceLevel)).FirstOrDefault();

        DeviceRenderSettings? LookUp(DeviceSpecifications device)
        {
            var platform = device.SysDevicePlatform;
            // Other platforms skip the tables altogether and end up with the built-in settings.
            if (platform is not (DevicePlatform.iOS or DevicePlatform.Android or DevicePlatform.Windows or DevicePlatform.Mac))
                return null;
            // An arm is taken only if its model or chip was recognised. Windows and Mac, like an
            // unrecognised device, fall to null and so to the platform's default.
            var specific = platform switch
            {
                DevicePlatform.iOS when database.QueryAppleDeviceInfo(device.SysDeviceModel) is { } model =>
                    database.QueryAppleExactDeviceRenderSettings(model) ?? database.QueryAppleNearestDeviceRenderSettings(model),
                DevicePlatform.Android when database.QueryAndroidGpuInfo(device.GfxDeviceName) is { } gpu =>
                    database.QueryDeviceSpecificRenderSettings(platform, device.SysDeviceModel, gpu)
                    ?? database.QueryAndroidExactGpuRenderSettings(gpu) ?? database.QueryAndroidNearestGpuRenderSettings(gpu),
                _ => null,
            };
            // Tier 0 is the only one asked for here, so rows with a higher tier are not used by
            // this path.
            return specific ?? database.QueryPlatformDefaultSettings(platform, 0);
        }

        // A table that isn't there reads as empty, so the queries need no null check.
        IReadOnlyList<T> Rows<T>(string table) where T : class, new() => database.GetTable<T>(table)?.Rows ?? [];
    }
}
