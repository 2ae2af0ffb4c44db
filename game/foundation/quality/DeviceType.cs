namespace TollmarkPackages.AutoQualitySettings;

/// <summary>What kind of thing a device is.</summary>
public enum DeviceType { Phone, Tablet, Desktop, Console, TV, Watch }
