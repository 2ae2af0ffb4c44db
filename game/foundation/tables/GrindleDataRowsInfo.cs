namespace TollmarkPackages.GrindleDb;

/// <summary>Where the rows of a table lie in its file.</summary>
public sealed record GrindleDataRowsInfo(int RowsDataSectionOffset, List<int> RowStartOffsets)
{
    public int NumberOfRows => RowStartOffsets.Count;
}
