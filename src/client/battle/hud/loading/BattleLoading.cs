/*
 * Runs one loading overlay through its life: Show fills it, ShowBattleStart adds the logo,
 * HideStart begins the closing, and IsFinish tells the owner when the closing animation is over.
 * The two Create methods load different templates, and Show copes with the optional widgets being
 * absent. _isClosing ties the steps together, since a character's picture may arrive after the
 * closing has begun.
 */
namespace Veylorn;

/// <summary>Covers the screen while a battle loads, with a tip or with a promise of luck.</summary>
public sealed class BattleLoading : Component
{
    [Ui] SceneObject _nullBattleStartLogo;
    [Ui] ClipPlayer _finishAnim;
    [Ui(Optional = true)] SceneObject? _nullTipsPos, _fixedCharaNode;
    [Ui(Optional = true)] Tween? _tweenerChara;
    [Ui(Optional = true)] Picture? _assetBundleTexture;

    PanelCommonDialog? _commonDialog;
    bool _isClosing;

    public static BattleLoading? Create(SceneObject parent) => Templates.Create<BattleLoading>("Battle/Panel_LoadingTips", parent);
    public static BattleLoading? CreateChance(SceneObject parent) => Templates.Create<BattleLoading>("Battle/Panel_ChanceDirection", parent);

    /// <param name="tipsText">In place of a tip from the list.</param>
    public void Show(bool showTips, string? tipsText = null)
    {
        _nullBattleStartLogo.Active = false;
        _fixedCharaNode?.Active = true;
        if (!showTips || !_nullTipsPos || PanelCommonDialog.CreateCommonDialog(_nullTipsPos) is not { } box)
            return;
        // A given text brings no title and no character, so the picture below is skipped for it.
        var tip = tipsText is null ? TipsText.Pick() : new() { text = tipsText };
        box.SetCommonDialog(null, PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.TipsTitlePrefab, tip.text, false, false, tip.title);
        box.SetDepth(Object.GetAbove<Panel>()!.Depth + 1);
        box.EnableFadeBG(false);
        box.EnableTweener(false);
        _commonDialog = box;
        if (tip.chara != 0 && _assetBundleTexture?.LoadTextureFromBundle("Trimmed_Whole", CharacterFactory.GetCharaTextureNameWhole(tip.chara), Object) == true)
            StartRoutine(BringInChara(_assetBundleTexture));
    }

    IEnumerator BringInChara(Picture picture)
    {
        _fixedCharaNode?.Active = false;
        while (picture.Texture is null)
            yield return null;
        // If the closing began while the picture was loading, playing forward now would work
        // against PlayReverse.
        if (!_isClosing)
            _tweenerChara?.PlayForward();
    }

    public void ShowBattleStart()
    {
        _nullBattleStartLogo.Active = true;
        Sfx.Play("SE_BATTLE_START");
    }

    public void HideStart()
    {
        _isClosing = true;
        _tweenerChara?.PlayReverse();
        _finishAnim.Play();
        _commonDialog?.Dismiss(true);
        _commonDialog = null;
    }

    /// <summary>
    /// False until HideStart has been called, even when no animation runs. The call that returns
    /// true also switches the overlay off.
    /// </summary>
    public bool IsFinish()
    {
        if (!_isClosing || _finishAnim.IsPlaying())
            return false;
        Object.Active = false;
        return true;
    }
}
