namespace Ferrowind.Engine.Rendering;

internal record struct CoarseTriangle(int part, CoarseCorner a, CoarseCorner b, CoarseCorner c)
{
    public readonly int Part = part;
    public CoarseCorner A = a, B = b, C = c;
    public bool IsGone;

    public readonly bool Has(int place) => A.Place == place || B.Place == place || C.Place == place;

    public readonly CoarseCorner At(int place) => A.Place == place ? A : B.Place == place ? B : C;

    public void Replace(int place, CoarseCorner by)
    {
        if (A.Place == place) A = by;
        else if (B.Place == place) B = by;
        else if (C.Place == place) C = by;
    }
}
