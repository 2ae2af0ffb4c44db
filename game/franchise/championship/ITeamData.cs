namespace Championship;

/// <summary>A team as far as a championship has to know it.</summary>
public interface ITeamData
{
    int GetTeamId();
    string GetName();
}
