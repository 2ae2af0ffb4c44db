using Blueline.Platform;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using static Nimbar.Cloud.CloudSaveData.DataObjectManager;
using static Nimbar.Cloud.CloudServices.WriteCloudSaveDataObjectStatus;

namespace Blueline.Tests;

public sealed class DataObjectTests : CloudTest
{
    const string Club = "club";

    DataObjectMetaData? meta;

    static byte[]? Stored(string identifier) => CloudServices.ReadCurrentUserCloudSaveDataObject(identifier).RawData;

    static CloudServices.WriteCloudSaveDataObjectStatus Store(string identifier, byte[] bytes)
    {
        var place = CloudServices.ReadCurrentUserCloudSaveDataObject(identifier);
        return CloudServices.WriteCloudSaveDataObject(identifier, place.OwningUserID, place.DataID, bytes);
    }

    SampleRecord Load() => LoadDataObjectForCurrentUser<SampleRecord>(Club, this, createIfNotExist: true, ref meta)!;

    [Fact]
    public void ANewRecordIsWrittenAtItsFirstSaveAndEverySaveAfterThatSucceedsToo()
    {
        RestartOnDisk();
        var club = CreateNewDataObject<SampleRecord>(Club, this, writeOnCreate: false, ref meta)!;
        Assert.Same(this, club.Owner);
        Assert.False(DoesDataObjectExistForCurrentUser(Club));
        Assert.Equal(SaveSuccessful, SaveDataObject(club, meta));
        club.Stars = 2;
        Assert.Equal(SaveSuccessful, SaveDataObject(club, meta));

        RestartOnDisk();
        Assert.Null(CreateNewDataObject<SampleRecord>(Club, null, writeOnCreate: true, ref meta));
        Assert.Null(meta);
        club = Load();
        Assert.Equal(2, club.Stars);
        Assert.Same(this, club.Owner);
        Assert.Equal(SaveSuccessful, DeleteDataObject(meta));

        RestartOnDisk();
        Assert.False(DoesDataObjectExistForCurrentUser(Club));
    }

    [Fact]
    public void ARefusedWriteSaysWhyAndLeavesWhatWasStored()
    {
        var club = Load();
        byte[] before = Stored(Club)!;
        club.Stars = 9;
        var (user, dataID) = (meta!.OwningUserID, meta.DeserialisedDataID);
        Assert.Equal(SaveFailed_InvalidDataID, CloudServices.WriteCloudSaveDataObject(Club, user, "foreign", [1]));
        Assert.Equal(SaveFailed_InvalidUserID, CloudServices.DeleteCloudSaveDataObject(Club, "../nobody", dataID));
        Assert.All(["", "../club", "/club", @"C:\club"], name => Assert.Equal(SaveFailed_InvalidIdentifier, Store(name, [1])));
        Assert.Equal(SaveFailed_NullDataParameters, SaveDataObject(club, null));
        Assert.Equal(SaveFailed_NullDataParameters, Store(Club, null!));
        Machine.Steering.FailNext(Steered.Write);
        Assert.Equal(SaveFailed_WriteDataFailed, SaveDataObject(club, meta));

        World.Current.Strict = false;
        club.Anything = this;
        Assert.Equal(SaveFailed_WriteDataFailed, SaveDataObject(club, meta));
        Assert.StartsWith("[CloudSaveData.DataObjectManager.SerialiseData] ERROR: Exceptioned", Assert.Single(Logged).Text);
        Assert.Equal(before, Stored(Club));
    }

    [Fact]
    public void APriceIsNotStoredWithoutTheGoodsWhoseSaveFailed()
    {
        RestartOnDisk();
        var club = Load();
        var cash = CurrencyCollection.GetCurrency("Cash");
        cash.AwardCurrency(70, applyMultiplier: false);
        long left = cash.Balance - cash.DeductCurrency(50);
        club.Stars = 1;
        Machine.Steering.FailNext(Steered.Write);
        Assert.Equal(SaveFailed_WriteDataFailed, SaveDataObject(club, meta));

        RestartOnDisk();
        Assert.Equal((left, 1), (CurrencyCollection.GetCurrency("Cash").Balance, Load().Stars));
    }

    [Fact]
    public void ALateSaveGoesToTheUserItWasReadForUntilThatUserHasPlayedAgain()
    {
        var first = Machine.Users.Current;
        var club = Load();
        Become(Machine.Users.Add("Ada"));
        club.Stars = 1;
        Assert.Equal(SaveSuccessful_NotCurrentUser, SaveDataObject(club, meta));
        Assert.False(DoesDataObjectExistForCurrentUser(Club));

        Become(first);
        Assert.Equal(SaveFailed_InvalidDataID, SaveDataObject(club, meta));
        Assert.Equal(1, Load().Stars);
    }

    [Fact]
    public void AManagedRecordIsWrittenOnlyAsItWasReadAndNotWhileItIsStale()
    {
        World.Current.Strict = false;
        Assert.Equal(SaveFailed_InvalidIdentifier, SetModifiedFullyManagedDataObject<SampleRecord>(Club));
        var club = GetOrCreateFullyManagedDataObject<SampleRecord>(Club)!;
        Assert.True(DoesDataObjectExistForCurrentUser(Club));
        Assert.Null(GetOrCreateFullyManagedDataObject<UserStats>(Club));
        Assert.Equal(SaveFailed_TypeMismatch, SetModifiedFullyManagedDataObject<UserStats>(Club));
        Assert.Same(club, GetOrCreateFullyManagedDataObject<SampleRecord>(Club));

        Cloud.Steering.OfferSave("Laptop", new() { [Club] = RecordWriter.Write(new SampleRecord { Stars = 40 }) });
        Frames();
        var offer = CloudServices.DownloadedCloudSaveDataInfo;
        Assert.Equal(("Laptop", CloudServices.CurrentUserID, 1), (offer.DeviceName, offer.UserID, offer.SystemProgress));
        CloudServices.AcceptDownloadedCloudSaveData();
        Frames();
        Assert.Equal(SaveFailed_InvalidDataID, SetModifiedFullyManagedDataObject<SampleRecord>(Club));
        Assert.Equal(40, GetOrCreateFullyManagedDataObject<SampleRecord>(Club)!.Stars);
        Assert.Equal(SaveSuccessful, SetModifiedFullyManagedDataObject<SampleRecord>(Club));
        Assert.True(CloudServices.Synchronised);
        Assert.Equal(4, Logged.Count(line => line.Text.Contains("FullyManagedDataObject] ERROR: ")));
    }

    [Fact]
    public void ADamagedRecordIsKeptAsideBeforeTheDefaultsReplaceIt()
    {
        World.Current.Strict = false;
        byte[] cutShort = RecordWriter.Write(SampleRecord.Full())[..300];
        Store(Club, cutShort);
        Assert.Equal(0, Load().Stars);
        Assert.Contains("kept as \"club.damaged-1\"", Assert.Single(Logged).Text);

        byte[] ofAnotherClass = RecordWriter.Write(new UserStats());
        Store(Club, ofAnotherClass);
        Machine.Steering.FailNext(Steered.Write);
        var club = Load();
        Assert.Equal(ofAnotherClass, Stored(Club));
        Assert.Equal(SaveSuccessful, DeleteDataObject(meta));
        Assert.Equal(ofAnotherClass, Stored("club.damaged-2"));
        Assert.Equal(SaveSuccessful, SaveDataObject(club, meta));
        Assert.Equal([cutShort, ofAnotherClass], [Stored("club.damaged-1")!, Stored("club.damaged-2")!]);
    }
}
