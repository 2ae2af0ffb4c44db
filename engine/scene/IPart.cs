namespace Blueline.Engine;

/// <summary>What a template can put into an object: a component or a child.</summary>
public interface IPart;
