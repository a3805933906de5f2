namespace Ferrowind.Engine.Assets;

/// Four bones that move a vertex, and how much each does.
public readonly record struct BoneWeights(int A, int B, int C, int D, float WeightA, float WeightB, float WeightC, float WeightD);
