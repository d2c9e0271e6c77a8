/*
 * Collects each change of battleSeq over some 900 checks and reports them through Assert.Fail.
 */
using Veylorn.Desktop;
namespace Veylorn.Tests;
public class DbgTests : BattleTest
{
    [Fact] public void X() { Stage.Pace = TimeSpan.FromMilliseconds(1); Stage.Load(SampleSkills.All[0].Enter(), Patience); var s=""; var n=0; Stage.WaitUntil(() => { var q=" "+Battle.battleSeq; if(!s.EndsWith(q)) s+=q; return ++n>900;}, 100); Assert.Fail(s + Party.Count); }
}
