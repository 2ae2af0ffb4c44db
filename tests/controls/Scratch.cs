using Blueline.Tools;
namespace Blueline.Tests;
public class Scratch
{
    [Fact] public void Diag()
    {
        var c = new SortedDictionary<string,double>(); void Add(string k,double v=1)=>c[k]=c.GetValueOrDefault(k)+v;
        int N=6;
        for (int seed=1;seed<=N;seed++){
            var m = Play.Match(seed, Hands.HumanAtHome with {HomeTeamDifficulty=1,AwayTeamDifficulty=2});
            var p=new KeyPlayer(m,seed); var hc=m.Observers.OfType<HumanGameControls>().Single(); var us=m.HumanTeam!;
            hc.OnActionTriggeredPass.Add(this,()=>Add("press pass in "+hc.HumanController.ControlledPlayer!.Motion.CurrentAnimationState));
            m.OnPlayerShotHitEventStart.Add(this,s=>Add((s.team==us?"our":"their")+" shot "+s.Motion.CurrentAnimationState));
            m.OnShotSaved.Add(this,(g,_)=>Add((g.team==us?"our":"their")+" save"));
            m.OnSmashChecked.Add(this,g=>Add((g.team==us?"our":"their")+" smashed "+g.IsGoalieOrExtra));
            Player? last=null, lc=null; int since=0;
            while(!m.StateManager.State("PostMatch").Active){ p.Step(); long b=GC.GetAllocatedBytesForCurrentThread(); World.Current.Step(); b=GC.GetAllocatedBytesForCurrentThread()-b;
                if(!m.Clock.inPlay) continue; if(b>0&&m.Clock.currentPeriodNumber==3) {Add("alloc frames "+b+(hc.HumanController.ControlledPlayer!=last));}
                var me=hc.HumanController.ControlledPlayer; since++;
                if(me!=last){Add("switch"); if(since<20)Add("switch quick"); since=0;} last=me;
                if(hc.ActionTriggered("WristShot")) Add("wrist in "+me?.Motion.CurrentAnimationState+(me==m.PossessionPlayer));
                if(me!=null){Add("t anim "+me.Motion.CurrentAnimationState,1/60.0); Add("speed",me.Motion.CurrentVelocityVector.Length()/10800);}
                var car=m.PossessionPlayer; Add("t poss "+(car==null?"none":(car.team==us?"us":"them")+(car.IsGoalieOrExtra?" G":"")),1/60.0);
                if(lc?.team==us&&car!=lc) Add("lost by "+lc.Motion.CurrentAnimationState); lc=car;
                if(me!=null&&!hc.HumanController.desiredCoast) Add("t path "+me.stateManager.Animator.CurrentPath(),1/60.0);
            }
            Add("goals us",us.score);Add("goals them",m.AITeam.score);
        }
        File.WriteAllLines("/tmp/controls/diag.txt",c.Select(k=>$"{k.Key}: {k.Value/N:0.0}"));
    }
}
