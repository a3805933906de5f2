namespace Ferrowind.Engine.Rendering;

/// Where a particle touched something.
public readonly record struct ParticleContact(Vector3 Point, Vector3 Normal, SceneObject Object);
