/*
 * Shows a cost either with the "AP" tag or with the bell icon of the current raid. Both SetAp
 * overloads end in SetApNormal or SetApNewRaidBell, which switch the tag and the icon and pass the
 * text to SetApValue.
 */
namespace Veylorn;

/// <summary>What it costs to begin a quest: action points, or the bells that call a raid's boss.</summary>
public sealed class QuestItemAP : Component
{
    public enum Type { Ap, NewRaidBell }

    /// <summary>The colours of bargains are too dark for the plate as they come.</summary>
    const float Paling = 0.55f;

    [Ui] SceneObject _nullAPTag;
    [Ui] Label _apTag, _apLabel;
    [Ui(Optional = true)] SceneObject? _nullApIcon;
    [Ui(Optional = true)] Picture? _apIcon;

    public void SetAp(Type type, int value, Color? color = null) => SetAp(type, StringUtil.IntToString(value), color);

    /// <summary>
    /// Without a colour the text is white, which the paling in SetApValue leaves unchanged.
    /// </summary>
    public void SetAp(Type type, string apStr, Color? color = null)
    {
        if (type == Type.NewRaidBell)
            SetApNewRaidBell(apStr, color ?? Color.White);
        else if (type == Type.Ap)
            SetApNormal(apStr, color ?? Color.White);
    }

    public void SetApNormal(string apStr, Color color)
    {
        _nullAPTag.Active = true;
        _nullApIcon?.Active = false;
        _apTag.Text = "AP";
        SetApValue(apStr, color);
    }

    public void SetApNewRaidBell(string apStr, Color color)
    {
        var raid = DataManager.gameinfo.GetNewRaidPeriod() == daGameInfo.NewRaidPeriod.None ? null : DataManager.gameinfo.new_raid;
        _nullAPTag.Active = false;
        _nullApIcon?.Active = raid is not null;
        // With no raid period or no raid data, tag and icon are both off and the label keeps its
        // former text.
        if (raid is null)
            return;
        _apIcon?.LoadTextureFromBundle("NewRaid", raid.GetBellIconTextureName(true), Object);
        SetApValue(apStr, color);
    }

    /// <summary>
    /// Moves the colour 55% of the way to white: pure red (1, 0, 0) becomes (1, 0.55, 0.55). With
    /// markup off, brackets in the text are shown as they are.
    /// </summary>
    public void SetApValue(string apStr, Color color) => (_apLabel.Markup, _apLabel.Text, _apLabel.Color) = (false, apStr, Color.Lerp(color, Color.White, Paling));

    public void SetTagIconTexture(Texture? texture)
    {
        _apIcon?.Texture = texture;
        _apIcon?.Enabled = true;
    }
}
