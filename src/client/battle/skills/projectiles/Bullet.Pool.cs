using static Veylorn.SkillScene;

namespace Veylorn;

// Plain bullets, which archers and wizards shoot all the time, are used again: nobody holds one once it flies.
// Their kin belong to skills, whose controllers tell by their destruction that they are over.
public partial class Bullet
{
    /// <summary>A bullet of that class in the battle's bullet group, ready for its Initialize.</summary>
    public static T Create<T>(string name = "bullet") where T : Bullet, new()
    {
        if (typeof(T) != typeof(Bullet) || Battle?.Group_Bullet is not { } group || BattleEffectManager.Get()?.BulletShelf.GetBelow<T>() is not { } used)
            return new SceneObject(name, Battle?.Group_Bullet).Add<T>();
        used.Forget();
        used.Object.Name = name;
        used.Object.SetParent(group);
        return used;
    }

    void Retire()
    {
        if (GetType() != typeof(Bullet) || BattleEffectManager.Get() is not { } effects)
        {
            this.Vanish();
            return;
        }
        for (var i = Object.Children.Count - 1; i >= 0; i--)
        {
            var stage = Object.Children[i];
            BattleEffectManager.Release(stage);
            stage.SetParent(effects.Shelf);
        }
        Object.SetParent(effects.BulletShelf);
    }

    /// <summary>All that Initialize doesn't set.</summary>
    void Forget()
    {
        (_bStopMultihit, _isNoSkillDamageS, _bHealBullet, _seType, _hitEffectName) = (false, false, false, BULLET_SE_TYPE.NORMAL, "");
        (_atkEffCtrl, SuperCriticalBulletData, _decRate) = (null, null, 1);
        (_attenuationEffectList, _nAttenuationDamageArray, _nEffectListIndex, _fLength) = ([], [], 0, 0);
        _hitList.Clear();
    }
}
