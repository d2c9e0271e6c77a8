/*
 * Shows the party after a win. ExecResult strips each unit of its battle state through TakeBow and
 * gives it a place in one of two rows before the camera. SetExperience then shows gauges for those
 * who earned something, lets sparks fly from units at their level cap to those still gaining, and
 * marks raised affection. ClearExperience takes the gauges away again.
 */
using System.Numerics;

namespace Veylorn;

// After a win the party lines up before the camera, and learns what it has earned.
public sealed partial class PlayerManager
{
    const float PoseGap = 1.6f;

    static readonly Vector3 FrontRow = new(1.9f, 10, -7.5f), BackRow = new(2.6f, 8.9f, -5.8f);
    static readonly Color BonusColor = new(0, 1, 1), AffectionColor = new(0.9372549f, 0.45882353f, 0.7372549f);

    public void ExecResult()
    {
        // The last place in front is kept for the helper, unless the whole party is the quest's.
        var allHelp = Party.TrueForAll(static unit => unit._param.isHelper);
        // With three own members, a helper and two reserves, the own take columns 0 to 2, the
        // helper 3, and the reserves 0 and 1 of the back row. If all are helpers, the first four
        // stand in front.
        var (inFront, placed) = (allHelp ? 4 : 3, 0);
        foreach (var unit in Party)
        {
            // Comes before the skip because sub-characters have to be cleared and hidden too,
            // though they get no place.
            var pose = TakeBow(unit);
            if (unit._isSubCharacter)
                continue;
            var (row, column) = unit._param.isHelper && !allHelp ? (FrontRow, inFront) : placed < inFront ? (FrontRow, placed++) : (BackRow, placed++ - inFront);
            // The rows are laid out for the basic camera. The offset from it is turned with the
            // real camera and added to its rest position, so the line-up looks the same from any
            // direction.
            var fromCamera = row + Vector3.UnitX * PoseGap * column - CameraManager.getBasicCameraPos();
            pose?.SetTargetPosition(CameraManager.Get()!.RestPosition + Vector3.Transform(fromCamera, CameraManager.getForwardRotationFromBasicCamera()));
        }
    }

    public void SetExperience(daBattleEarning? earning)
    {
        // Without character results the affection texts below are left out as well.
        if (earning?.chara is not { } results)
            return;
        var members = Party.FindAll(static unit => unit is { _isSubCharacter: false, _param: { isHelper: false, isHero: false } });
        List<CharaBehavior> capped = [], gainers = [];
        // A unit needs its own result with both states, before and after; otherwise it is neither
        // capped nor a gainer.
        foreach (var unit in members)
            if (earning.chara_exp > 0 && Array.Find(results, one => one?.cardIdx == unit._param.cardIndex) is { prev: { } prev, now: { } now } result)
            {
                // Level and progress form one number: level 12 with a rate of 0.25 is 12.25. A
                // unit that reaches its highest level in this battle has moved, so it still counts
                // as a gainer.
                var (from, to) = (prev.lv + prev.expRate, now.lv + now.expRate);
                var isCapped = from == to && now.lv == now.maxlv;
                (isCapped ? capped : gainers).Add(unit);
                unit._statusGage?.SetActive(true);
                unit._statusGage?.SetExperience(from, to, isCapped ? "" : $"EXP+{result.addExp}", isCapped);
                result.charaTex = Hud._charaTexMgr.GetBodyTexture(unit._param.cid);
            }
        // Two capped units and three gainers make up to six sparks, but just those of the first
        // giver carry the text, so that a gainer isn't told twice.
        foreach (var giver in capped)
            foreach (var gainer in gainers)
                PassOnExperience(giver, gainer, isTold: giver == capped[0]);

        // Affection goes by the source character's id rather than by card index, so it is matched
        // apart from experience.
        foreach (var unit in members)
            if (earning.beloved?.Any(one => one.val > 0 && one.src_cid == DataManager.chara.getSrcOrOwnCharaId(unit._param.cid)) == true)
            {
                unit._statusGage?.SetActive(true);
                unit._statusGage?.SetResultDearTextDispTime("親愛度UP", AffectionColor, 0.5f);
            }
    }

    public void ClearExperience()
    {
        foreach (var unit in Party)
        {
            unit._statusGage?.clearTextDamage();
            unit._statusGage?.SetActive(false);
        }
    }

    static exResult? TakeBow(CharaBehavior unit)
    {
        // A unit that was not on the field is first set one column past its edge, in the middle
        // lane, so that it doesn't show up where it last stood.
        if (!unit._isActive)
            unit.Position = GroundManager.GetPos(GroundManager.groundWidth, GroundManager.groundDepth / 2);
        unit.jumpForceEnd();
        unit.Object.LocalScale = Vector3.One;
        unit.SetActive(!unit._isSubCharacter);
        unit._marker?.SetVisible(false);
        unit._charaStatus.ResetStatus(bResult: true, bDead: false);
        unit._param.ClearWorks();
        // The frame on the ground goes, but without its shadow the party would float before the field.
        if (unit.ScopeObject is { Active: true } scope)
            scope.Child("Shadow")?.SetParent(unit.Object, keepPlace: true);
        unit.ScopeObject?.Active = false;
        unit._statusGage?.SetActive(false);
        return unit.SetExBehaviorMode(eBehaviorMode.exResult) as exResult;
    }

    /// <summary>
    /// No spark flies if either body or the effect is missing. It runs from one collider radius
    /// above the giver's body to the same height over the gainer's.
    /// </summary>
    static void PassOnExperience(CharaBehavior giver, CharaBehavior gainer, bool isTold)
    {
        if (giver.BodyTransform is not { } from || gainer.BodyTransform is not { } to
            || BattleEffectManager.Get()?.CreateEffectObject("Prefab/BtEffect_SP_MagicHoming_Nml2") is not { } spark)
            return;
        spark.Position = from.Position + from.Up * giver._bodySphereColliderRadius;
        spark.Add<HomingEffect2>().InitializeTime(isTold ? lvmax_bonus_delegate : null, gainer, to, to.Up * gainer._bodySphereColliderRadius, 0.7f, 2);
    }

    static void lvmax_bonus_delegate(object? gainer) => (gainer as CharaBehavior)?._statusGage?.SetResultText_SystemFont("LvMax Bonus", BonusColor);
}
