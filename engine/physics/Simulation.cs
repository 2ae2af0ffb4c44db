namespace Blueline.Engine;

sealed class Simulation
{
    public readonly CollisionRules Rules = new();
    public bool IsOn = true;

    public void Step(float seconds) { }
}
