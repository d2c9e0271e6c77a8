namespace Veylorn;

/// <summary>The navigator's line before and after a sortie.</summary>
public sealed class SortieBattleNaviCutIn : Component
{
    const string ClipName = "Sortie_CharaMessageCutIn0", Opening = "Sortie_CharaMessageCutIn00";

    [Ui] ClipPlayer _cutinAnim;
    [Ui] Picture _naviCharaTex;
    [Ui] Label _naviCharaLabel;

    public void Initialize(Texture? naviCharaTex) => (_naviCharaTex.Texture, Object.Active) = (naviCharaTex, false);

    /// <param name="serif">A blank in it breaks the line.</param>
    public IEnumerator CutinCoroutine(string serif, int animIndex)
    {
        (_naviCharaLabel.Text, Object.Active) = (serif.Replace(' ', '\n'), true);
        _cutinAnim.Restart(ClipName + animIndex);
        yield return Wait.For(() => !_cutinAnim.IsPlaying());
        Object.Active = false;
    }

    /// <summary>Only the opening line can be cut short.</summary>
    public void ForceStop()
    {
        if (_cutinAnim.IsPlaying(Opening))
            _cutinAnim.JumpToEnd(Opening);
    }
}
