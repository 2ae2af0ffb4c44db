namespace Blueline.Platform.Economy;

/// <summary>Which sale of a group is offered first.</summary>
public enum FlashSalePriority { Lowest, Low, Medium, High, Highest }
