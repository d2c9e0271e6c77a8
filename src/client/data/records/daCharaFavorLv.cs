namespace Veylorn;

public sealed partial class daCharaFavorLv
{
}
