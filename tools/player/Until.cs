namespace Blueline.Tools;

/// <summary>Lets frames pass until a condition holds.</summary>
public delegate void Until(Func<bool> condition);
