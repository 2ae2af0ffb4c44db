namespace Blueline.Tests;
public class Scratch
{
    public static IEnumerable<object[]> S=>Enumerable.Range(10,36).Select(i=>new object[]{i,new[]{0.02,0.3,1,0.1}[i%4]});
    [Theory,MemberData(nameof(S))] public void Diag(int s,double u)=>new MashTests().No_mash_stalls_or_crashes_the_game(s,u);
}
