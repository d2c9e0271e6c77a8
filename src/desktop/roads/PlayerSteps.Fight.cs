/*
 * Plays a battle through screen taps alone. Fight waits for the start and then gives an order
 * every half second until the battle sequence moves on; PassResults taps through what follows.
 * GiveOrder looks at the screen afresh each time and clears dialogs and lessons before it thinks
 * of skills, so a longer action is spread over several orders.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

// A plain player in battle: leaves the moving to the game, and fires whatever skill there are orbs for.
sealed partial class PlayerSteps
{
    const float LongestBattle = 900, SecondsBetweenOrders = 0.5f;

    /// <summary>
    /// Also false when there is no battle manager, which ends the wait in Fight as well.
    /// </summary>
    public static bool IsFighting => BattleManager.Get()?.battleSeq == eBattleSeq.Battle;

    /// <summary>Fights to the result, which may have come while the road looked at something.</summary>
    /// <param name="until">Ends the step early, when it is seen.</param>
    void Fight(string until)
    {
        // Later stages pass too, so a battle that is already decided does not hang here; a missing
        // manager compares as false and keeps waiting.
        stage.WaitUntil(static () => BattleManager.Get()?.battleSeq >= eBattleSeq.Battle, what: "the battle's start");
        var nextOrder = 0d;
        stage.WaitUntil(() =>
        {
            // Checked before the order, so that no tap can change the screen that the caller wants
            // to see.
            if (until != "" && stage.Sees(until))
                return true;
            if (IsFighting && Time.RealNow >= nextOrder)
            {
                nextOrder = Time.RealNow + SecondsBetweenOrders;
                GiveOrder(BattleManager.Get()!, InterfaceManager.Get()!);
            }
            return !IsFighting;
        }, LongestBattle, "the battle's end");
    }

    void PassResults() => stage.WaitUntil(() =>
    {
        // True when the manager is gone or has reached NextScene; any other stage still needs
        // taps.
        if (BattleManager.Get() is not { battleSeq: not eBattleSeq.NextScene })
            return true;
        if (!stage.TryTap("OK") && !stage.TryTap("否"))
            stage.TapAt(new(Screen.Size.X / 2, 20));
        return false;
    }, seconds: 120, "the end of the results");

    void GiveOrder(BattleManager battle, InterfaceManager hud)
    {
        // Back is pressed only if neither button could be tapped and the menu's other entries show
        // that it is open.
        if (!stage.TryTap("繼續") && !stage.TryTap("表示ON") && (stage.Sees("放棄") || stage.Sees("表示OFF")))
            stage.Back();
        if (stage.Sees("請選擇角色"))
            stage.TapAt(new(Screen.Width / 8, Screen.Height / 2));
        if (stage.Sees("Lesson"))
            stage.TapAt(new(Screen.Width / 2, Screen.Height / 2));
        // A successful tap uses up this order. Auto is tapped only while automatic play is off.
        if (stage.TryTap("Select_0") || stage.TryTap("DramaNext") || !AutoCtrlManager.enableAutoCtrl && stage.TryTap("Auto") || stage.TryTap("Stop"))
            return;
        // With no enemy on the ground the order is dropped, and a skill is kept for the next ones.
        if (battle.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) == 0 || hud._panelBattleGUI._skillButton.IsEnabled && stage.TryTap("Skill"))
            return;
        // The lessons allow no automatic play.
        if (!AutoCtrlManager.enableAutoCtrl && battle.GetMemberList(eCharaType.ENEMY) is [var enemy, ..] && hud._panelCharaInfo.GetCurrentChara() is { } chosen
            && chosen._enemyTarget is not { IsAlive: true } && CameraManager.Get()?.GetCamera().WorldToScreen(enemy.Position) is { } goal)
        {
            stage.TapAt(new(goal.X, goal.Y));
            return;
        }
        // Choosing a fighter with enough mana only brings up his button; the skill itself is fired
        // by a later order.
        var ready = battle.GetAllCharaList(eCharaType.PLAYER).Find(unit => unit.IsFighting && hud._panelManaGage.IsExistEnoughMana(unit));
        if (ready is not null && ready != hud._panelCharaInfo.GetCurrentChara() && CameraManager.Get()?.GetCamera().WorldToScreen(ready.Position) is { } at)
            stage.TapAt(new(at.X, at.Y));
    }
}
