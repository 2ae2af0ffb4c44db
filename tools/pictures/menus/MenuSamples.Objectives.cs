using Blueline.Tools;

namespace Blueline.Pictures;

// The objectives.
public static partial class MenuSamples
{
    public static void Objectives(ScreenStage stage)
    {
        stage.Start(ObjectiveScripts.HalfADay);
        ObjectiveScripts.Meet(ObjectiveManager.Instance!.Data.Daily[2]);
        stage.Open<ObjectivesPopup>();
    }

    public static void ObjectiveComplete(ScreenStage stage) => stage.Start(() =>
    {
        ObjectiveScripts.HalfADay();
        ObjectiveScripts.Meet(ObjectiveManager.Instance!.Data.Daily[2]);
    });

    public static void ObjectivesAllDone(ScreenStage stage)
    {
        stage.Start(() =>
        {
            ObjectiveScripts.SkipAll();
            var last = ObjectiveManager.Instance!.Data.Daily[^1];
            last.Status = Objective.ObjectiveStatus.InProgress;
            ObjectiveScripts.Meet(last);
        });
        var popup = FrontEndScripts.Named("ObjectiveComplete").Get<ArcadeObjectiveCompletePopup>()!;
        stage.Studio.Until(() => popup.AllObjectivesComplete.ActiveInHierarchy);
    }

    public static void WeeklyObjectiveComplete(ScreenStage stage) => stage.Start(() =>
    {
        ObjectiveScripts.Renew();
        ObjectiveManager.Instance!.Data.LongTerm.TakeLast(3).ToList().ForEach(ObjectiveScripts.Meet);
    });
}
