using System.Text.Json.Serialization;

namespace Blueline.Platform.Cloud;

[JsonSerializable(typeof(Calendar.Days))]
[JsonSerializable(typeof(Profile))]
[JsonSerializable(typeof(Logins.Identities))]
[JsonSerializable(typeof(TestAccounts.Book))]
[JsonSerializable(typeof(UserFiles.Shelf))]
[JsonSerializable(typeof(Friends.Circle))]
[JsonSerializable(typeof(Gifts.Parcels))]
[JsonSerializable(typeof(Messages.Inbox))]
[JsonSerializable(typeof(Leaderboards.Scores))]
[JsonSerializable(typeof(ResultCounters.Totals))]
[JsonSerializable(typeof(FileListing.Query))]
[JsonSerializable(typeof(FileListing.Listing))]
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
sealed partial class CloudJson : JsonSerializerContext;
