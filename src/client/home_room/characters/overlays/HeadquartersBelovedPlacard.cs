namespace Veylorn;

/// <summary>Tells how many levels of affection were gained, and goes.</summary>
public sealed class HeadquartersBelovedPlacard : Headquarters2DBase
{
    [Ui] Label _text;

    float _waittime = 2;

    public void Init(int num)
    {
        _text.Text = $"親愛度+{num}";
        Object.Destroy(_waittime);
    }
}
