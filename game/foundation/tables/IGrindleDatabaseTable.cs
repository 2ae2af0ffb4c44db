namespace TollmarkPackages.GrindleDb;

/// <summary>A table that fills itself from a file, whatever its rows are.</summary>
public interface IGrindleDatabaseTable
{
    string GetTableName();
    bool ReadRowFromFile(GrindleDatabaseReader dbReader, List<GrindleFieldDefinition> storedFieldDefinitions);
}
