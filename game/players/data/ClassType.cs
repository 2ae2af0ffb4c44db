namespace ZazovaZido;

/// <summary>The three builds of skaters.</summary>
public enum ClassType { Bruiser, AllRounder, Trickster }
