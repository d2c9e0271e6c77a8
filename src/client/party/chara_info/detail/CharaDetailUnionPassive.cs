namespace Veylorn;

/// <summary>What a character does for every party just by being owned.</summary>
public sealed class CharaDetailUnionPassive : CharaDetailBase
{
    [Ui] Label _passiveName, _passiveText;

    protected override bool Fill(charaParameter chara)
    {
        var level = DataManager.unionPassive.GetUnionPassiveReleaseLv(chara.cid);
        // The shop shows what the player would get.
        if (level == daUnionPassive.InvalidReleasedLv && Scenes.Current == "DestinyShop")
            level = 0;
        if (_panelParent.IsFriend || DataManager.unionPassive.GetUnionPassiveInfo(chara.cid)?.GetUnionPassiveAbility(level) is not { } passive)
            return false;
        _passiveName.Text = passive.GetName();
        _passiveText.SetParagraphs(passive.GetText());
        AdjustWindowSize();
        return true;
    }
}
