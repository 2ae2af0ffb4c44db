namespace Blueline.Tests;
public class Scratch
{
    [Fact] public void Diag()
    {
        var o=new List<string>();
        var m = Play.Match(3, Hands.HumanAtHome with {HomeTeamDifficulty=1,AwayTeamDifficulty=2}); string last="";
        while(o.Count<70&&Time.Frame<20000){ World.Current.Step(); var car=m.PossessionPlayer; if(car?.team!=m.HumanTeam||car is null||m.StateManager.possessionKeeping.PossessionPlayerRealtime<4)continue;
          var ch=m.AITeam.teamAI.CurrentChaser; string s=$"{ch?.stateManager.Animator.CurrentPath().Split('/')[^1]} | {car.Motion.CurrentAnimationState}";
          if(s!=last||Time.Frame%60==0) o.Add($"{m.StateManager.possessionKeeping.PossessionPlayerRealtime:0.0} {s} d={(ch?.RinkPosition-car.RinkPosition)?.Length():0.0} v={ch?.Motion.CurrentVelocityVector.Length():0.0} cv={car.Motion.CurrentVelocityVector.Length():0.0} pv={m.Puck.GetVelocity().Length():0.0} e={car.EnergyNormalisedToScaledHP:0.0}"); last=s; }
        File.WriteAllLines("/tmp/controls/diag.txt",o);
    }
}
