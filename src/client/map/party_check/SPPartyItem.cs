/*
 * Fills one slot of a quest's own party from a single Initialize call: portraits, level, job plate
 * and tag. The owner and the member's data are kept from that call, because a later tap sends that
 * data to that owner.
 */
namespace Veylorn;

/// <summary>One member of a quest's own party.</summary>
public sealed class SPPartyItem : Component
{
    public enum CharaIndexType { FirstChara, SecondChara, ThirdChara, FourthChara, Guest, FifthChara, SixthChara, Heroic }

    /// <summary>
    /// Indexed by the number of CharaIndexType, so both must keep the same order; Guest is 4 and
    /// sits between FourthChara and FifthChara.
    /// </summary>
    static readonly string[] s_mainTextArray = ["1st", "2nd", "3rd", "4th", "Guest", "Sub-1", "Sub-2", "Heroic"];
    static readonly Color MainColor = new(1, 1, 126 / 255f), HeroicColor = new(1, 0, 0);

    [Ui] Picture _textureChara, _textureSup;
    [Ui] Label _labelTag, _levelText;
    [Ui] Sprite _spriteBase, _spriteJob;
    FixedHelperData? _fixedHelper;
    SceneObject? _owner;

    public void Initialize(SceneObject owner, FixedHelperData member, CharaIndexType slot, bool isBigField)
    {
        (_owner, _fixedHelper, _levelText.Text) = (owner, member, StringUtil.IntToString(member.lv));
        _textureChara.ShowCharaIcon(member.cid);
        _textureSup.ShowCharaIcon(member.sup_cid);
        (_spriteBase.Gradient, _spriteJob.SpriteName) = (int?)DataManager.chara.get(member.cid)?.jobtype is { } job
            ? ((PanelPartyMenu._jobPlateColTop[job], PanelPartyMenu._jobPlateColBtm[job]), PanelPartyMenu._jobIconTableSwhite[job])
            : ((PanelPartyMenu._defJobPlateColTop, PanelPartyMenu._defJobPlateColBtm), "");
        var isSub = slot is CharaIndexType.FifthChara or CharaIndexType.SixthChara;
        // On a big field the slot's own number makes the tag, so FifthChara (5) reads "5th";
        // elsewhere the table gives "Sub-1".
        _labelTag.Text = isSub && isBigField ? $"{(int)slot}th" : s_mainTextArray[(int)slot];
        _labelTag.Color = slot == CharaIndexType.Heroic ? HeroicColor : isSub && !isBigField ? Color.White : MainColor;
    }

    void OnClicInfo() => _owner?.Send("OnClickIcon", _fixedHelper);
}
