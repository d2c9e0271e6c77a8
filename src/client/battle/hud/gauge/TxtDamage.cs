namespace Veylorn;

/// <summary>The battle's floating text: it belongs to a gauge while it is shown, and equal blows merge into it.</summary>
public sealed class TxtDamage : TxtDamageBase
{
    CharaBehavior? _attackChara;
    int _attackDamage, _attackMergeNum;
    eIconType _attackElement;

    /// <summary>Tells the battle which pool it goes back to.</summary>
    public string TemplatePath { get; set; } = "";

    public StatusGage? ParentGage { get; set; }

    public void SetAnimationParameter(float dispTime, float animTime, bool fades) => (_dispTime, _animMaxTime, _alphaAnim) = (dispTime, animTime, fades);

    public void setDamageNumber(CharaBehavior? attacker, int damage, eIconType element) =>
        (_attackChara, _attackDamage, _attackElement, _attackMergeNum) = (attacker, damage, element, 0);

    /// <returns>Whether the blow was equal, and is counted here.</returns>
    public bool mergeCheck(CharaBehavior? attacker, int damage, eIconType element)
    {
        if (IsDestroy || !_attackChara || _attackChara != attacker || _attackDamage != damage || _attackElement != element)
            return false;
        ShowTimes(++_attackMergeNum + 1);
        return true;
    }

    protected override void RunOut()
    {
        ParentGage?.destTxtDamage(this);
        base.RunOut();
    }

    public override void DestroyDamageObject()
    {
        if (IsDestroy)
            return;
        (_attackChara, ParentGage) = (null, null);
        BattleManager.Get()?.returnTxtDamage(this);
        base.DestroyDamageObject();
    }
}
